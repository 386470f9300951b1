#pragma once

#include <memory>

namespace bwk {

class IGameUI;
class IOfficeView;
class IStatusBar;
struct PresentationServices;

/// What a test has the rules talk to in place of the real interface and office.
struct SubstitutePorts {
    IGameUI* ui = nullptr;
    IOfficeView* office = nullptr;
    IStatusBar* statusBar = nullptr;
};

/// Owns the rules and one of every service that presents them: constructs them, initialises them, and tears them
/// down in reverse.
class Presentation {
public:
    explicit Presentation(const SubstitutePorts& substitutes);
    ~Presentation();

    /// Lets every service load its data and subscribe to the others, the rules first. No panel exists yet.
    void Initialize();

    PresentationServices& services();

private:
    struct Owned;
    std::unique_ptr<Owned> owned;
};

} // namespace bwk
