#pragma once

#include <string>

namespace bwk {

/// Claims a folder against other running programs, for as long as this lives. The system lifts the claim when the
/// program ends, however it ends. It needs no file of its own, so a full or read-only disk is no obstacle.
class FolderLock {
public:
    explicit FolderLock(const std::string& folder);
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;
    ~FolderLock();

    /// Whether another program got there first. A folder that cannot be claimed at all counts as free.
    bool isRefused() const { return refused; }

private:
    int descriptor;
    bool refused;
};

} // namespace bwk
