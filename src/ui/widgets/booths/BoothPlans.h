#pragma once

#include "engine/core/Geometry.h"

#include <string>
#include <vector>

namespace bwk {

class JsonFields;
class JsonValue;

/// A part of a booth's picture, in its units from the top left.
struct BoothArea : Rect {
    void describe(JsonValue& value);
};

struct BoothSign {
    BoothArea area;
    /// Of the lettering.
    std::string color;

    void describe(JsonFields& fields);
};

/// Where visitors stand. In a deep hall several such areas lie one behind the other.
struct BoothCrowd {
    BoothArea area;
    /// At scale 1.
    float figureHeight = 0;

    void describe(JsonFields& fields);
};

/// The picture of one booth, and where things go on it.
struct BoothPlan {
    int id = 0;
    std::string picture;
    std::vector<BoothSign> companySigns;
    std::vector<BoothSign> gameSigns;
    std::vector<BoothArea> platformIcons;
    std::vector<BoothCrowd> crowds;

    void describe(JsonFields& fields);
};

/// The pictures of visitors, by the way they face.
struct VisitorPictures {
    std::vector<std::string> front;
    std::vector<std::string> left;
    std::vector<std::string> right;

    void describe(JsonFields& fields);
};

/// `assets/data/booths.json`, which is made along with the pictures.
struct BoothPlans {
    static BoothPlans load();

    /// In the order of their ids.
    std::vector<BoothPlan> booths;
    VisitorPictures visitors;
    /// Width and height of their pictures.
    std::vector<float> visitorSize;

    void describe(JsonFields& fields);
};

} // namespace bwk
