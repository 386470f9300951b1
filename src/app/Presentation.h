#pragma once

#include <memory>

namespace bwk {

struct PresentationServices;

/// Owns the rules and one of every service that presents them: constructs them, initialises them, and tears them
/// down in reverse.
class Presentation {
public:
    Presentation();
    ~Presentation();

    /// Lets every service load its data and subscribe to the others, the rules first. No panel exists yet.
    void Initialize();

    PresentationServices& services();

private:
    struct Owned;
    std::unique_ptr<Owned> owned;
};

} // namespace bwk
