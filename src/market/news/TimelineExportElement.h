#pragma once

#include "simulation/records/Date.h"

#include <string>

namespace bwk {

/// One row of a listing of dated content, for whoever plans the calendar.
struct TimelineExportElement {
    std::string Name;
    std::string Type;
    bwk::Date Date;
    std::string Comment;
};

} // namespace bwk
