/*
 * Fetches the running company from the game manager, and throws std::logic_error when none is set.
 */
#include "simulation/RulesServices.h"

#include "simulation/GameManager.h"

#include <stdexcept>

namespace bwk {

Company& RulesServices::company() const {
    if (!gameManager.company)
        throw std::logic_error("There is no running company.");
    return *gameManager.company;
}

} // namespace bwk
