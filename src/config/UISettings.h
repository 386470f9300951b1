#pragma once

#include <optional>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// A search for staff that has been paid for and is still running.
struct FindStaffData {
    double costs = 0;
    /// The budget slider, 0 to 1.
    double ratio = 0;
    std::optional<double> seed;
    /// The desk that the new hire will take.
    int slot = 0;
    double startWeek = 0;
    double targetWeek = 0;
    /// The id of the test that applicants must pass.
    std::string tests;

    void describe(JsonFields& fields);
};

/// What the player last chose on the development screens. It is saved with each game. Any list may be empty.
struct UISettings {
    /// The id of the staff member last chosen for research, training or a patch.
    std::optional<std::string> selectedChar;
    /// The three focus sliders of each stage, 0 to 100.
    std::vector<float> stage1SliderValues;
    std::vector<float> stage2SliderValues;
    std::vector<float> stage3SliderValues;
    std::vector<std::string> selectedGameFeatures;
    std::vector<std::string> selectedConsoleFeatures;
    std::optional<FindStaffData> findStaffData;
    std::optional<std::string> selectedContractType;
    std::vector<std::string> selectedEngineParts;

    void describe(JsonFields& fields);
};

} // namespace bwk
