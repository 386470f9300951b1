/*
 * Hands tracking calls on, either to a list of back ends or to one client. The client exists only
 * after `Initialize`, and calls made before that are dropped, not queued, so initialisation has to
 * come before the first event that matters.
 */
#include "foundation/online/Tracking.h"

namespace bwk {

void MultiTrackingImpl::IdentifyUser(const std::string& userId, const TrackingProperties& properties) {
    for (const auto& tracking : implementations)
        tracking->IdentifyUser(userId, properties);
}

void MultiTrackingImpl::TrackEvent(const std::string& name, const TrackingProperties& properties) {
    for (const auto& tracking : implementations)
        tracking->TrackEvent(name, properties);
}

void MultiTrackingImpl::TrackPayment(const PaymentTrackingInfo& payment) {
    // Passed on as a payment, not as an event, so that each back end can choose its own form for
    // it.
    for (const auto& tracking : implementations)
        tracking->TrackPayment(payment);
}

void AnalyticsClientTrackingImpl::IdentifyUser(const std::string& userId, const TrackingProperties& properties) {
    if (client)
        client->identify(userId, properties);
}

void AnalyticsClientTrackingImpl::TrackEvent(const std::string& name, const TrackingProperties& properties) {
    if (client)
        client->track(name, properties);
}

void AnalyticsClientTrackingImpl::TrackPayment(const PaymentTrackingInfo& payment) {
    // The client has no call for payments, so one becomes an ordinary event, with the price as a
    // number. Going through `TrackEvent` also brings its check for a missing client.
    TrackEvent("payment", {{"price", payment.Price}, {"currency", payment.Currency}, {"productid", payment.ProductId}});
}

} // namespace bwk
