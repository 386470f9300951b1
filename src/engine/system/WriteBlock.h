#pragma once

namespace bwk {

/// While one exists, `Files` leaves the disk as it is: writing, appending and removing do nothing.
class WriteBlock {
public:
    WriteBlock() { ++count; }
    WriteBlock(const WriteBlock&) = delete;
    WriteBlock& operator=(const WriteBlock&) = delete;
    ~WriteBlock() { --count; }

    static bool exists() { return count > 0; }

private:
    static inline int count = 0;
};

} // namespace bwk
