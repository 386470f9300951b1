#pragma once

#include <memory>
#include <vector>

namespace bwk {

class Company;
class OfficeModel;
class ProjectWorkerVisual;
struct ProjectWorkerVisualSaveData;
struct RulesServices;

/// The workers of the hardware lab and of the R&D lab. Only an unlocked lab of the headquarters has any.
class LabCrews {
public:
    using Worker = std::shared_ptr<ProjectWorkerVisual>;

    static constexpr int CREW_SIZE = 13;

    LabCrews(RulesServices& services, OfficeModel& office) : services(services), office(office) {}

    /// With newcomers, who start at no efficiency.
    void hireAfresh();
    /// With the workers of the company's last save, and newcomers where it has none.
    void restore();
    void store(Company& company) const;
    void tick();

    /// The hardware lab's by id, and then the R&D lab's.
    const std::vector<Worker>& workers() const { return crew; }
    bool isPresent(int zone, int workerId) const;
    static bool isLabOpen(const Company& company, int zone);

private:
    void setupCrew(int zone, const std::vector<ProjectWorkerVisualSaveData>& saved);

    RulesServices& services;
    OfficeModel& office;
    std::vector<Worker> crew;
};

} // namespace bwk
