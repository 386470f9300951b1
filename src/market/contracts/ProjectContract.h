#pragma once

#include <string>

namespace bwk {

class JsonFields;

/// An offer on a contract board, or the copy of it that the company has accepted.
struct ProjectContract {
    static constexpr char typeGameContract[] = "gameContract";

    /// The id of the board that made the offer.
    std::string id;
    /// `typeGameContract` for a publishing deal, empty for contract work.
    std::string type;
    /// English source texts for contract work; already translated for a deal.
    std::string name;
    std::string description;
    /// Paid on delivery for contract work, and in advance for a deal.
    double payment = 0;
    /// Negative for contract work, positive for a deal.
    double penalty = 0;
    /// The company does not meet the offer's requirements.
    bool disabled = false;

    // Contract work: design and technology points, to be delivered in time.
    std::string size;
    /// The offer's place on the board of its size.
    int index = 0;
    /// Already done in this period.
    bool skip = false;
    bool isGenericContract = false;
    int weeksToFinish = 0;
    double startTime = 0;
    double requiredD = 0;
    double requiredT = 0;
    double spawnedD = 0;
    double spawnedT = 0;
    double remainingD = 0;
    double remainingT = 0;
    double visualDRemaining = 0;
    double visualTRemaining = 0;
    double tF = 0;
    double dF = 0;
    /// Unless 0, multiplies the research points earned on the job.
    double rF = 0;

    // A publishing deal. The requirements are catalogue ids; an empty one leaves the choice to the player.
    std::string publisher;
    int refNumber = 0;
    std::string topic;
    std::string genre;
    std::string secondGenre;
    std::string platform;
    std::string gameAudience;
    std::string gameSize;
    double minScore = 0;
    /// The share of the sales that the company keeps.
    double royaltyRate = 0;

    void describe(JsonFields& fields);
};

} // namespace bwk
