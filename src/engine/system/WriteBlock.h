#pragma once

namespace bwk {

/// While one exists, `Files::write` and `Files::append` leave the disk as it is.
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
