#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <variant>
#include <vector>

namespace bwk {

using TrackingProperties = std::map<std::string, std::variant<std::string, double>>;

struct PaymentTrackingInfo {
    std::string ProductId;
    double Price = 0;
    std::string Currency;
};

/// A back end for analytics.
class ITracking {
public:
    virtual ~ITracking() = default;

    virtual void IdentifyUser(const std::string& userId, const TrackingProperties& properties) = 0;
    virtual void TrackEvent(const std::string& name, const TrackingProperties& properties) = 0;
    virtual void TrackPayment(const PaymentTrackingInfo& payment) = 0;
};

/// Passes every call on to several back ends, in the order in which they were added.
class MultiTrackingImpl : public ITracking {
public:
    void AddTracking(std::shared_ptr<ITracking> tracking) { implementations.push_back(std::move(tracking)); }

    void IdentifyUser(const std::string& userId, const TrackingProperties& properties) override;
    void TrackEvent(const std::string& name, const TrackingProperties& properties) override;
    void TrackPayment(const PaymentTrackingInfo& payment) override;

private:
    std::vector<std::shared_ptr<ITracking>> implementations;
};

/// The client of an analytics service.
class IAnalyticsClient {
public:
    virtual ~IAnalyticsClient() = default;

    virtual void identify(const std::string& userId, const TrackingProperties& properties) = 0;
    virtual void track(const std::string& event, const TrackingProperties& properties) = 0;
};

/// The back end for such a client. Until it has been initialised it drops what it is told.
class AnalyticsClientTrackingImpl : public ITracking {
public:
    /// Makes a client that reports under a company's token.
    using ClientFactory = std::function<std::unique_ptr<IAnalyticsClient>(const std::string& companyToken)>;

    explicit AnalyticsClientTrackingImpl(ClientFactory createClient) : createClient(std::move(createClient)) {}

    void Initialize(const std::string& token) { client = createClient(token); }

    void IdentifyUser(const std::string& userId, const TrackingProperties& properties) override;
    void TrackEvent(const std::string& name, const TrackingProperties& properties) override;
    void TrackPayment(const PaymentTrackingInfo& payment) override;

private:
    ClientFactory createClient;
    std::unique_ptr<IAnalyticsClient> client;
};

} // namespace bwk
