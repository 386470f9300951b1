#pragma once

#include <memory>
#include <vector>

namespace bwk {

class Notification;

/// Notifications are shared by the company's lists, side cards, page chains and the dialog. Compare the handles to
/// find one: two different messages may read the same.
using NotificationPtr = std::shared_ptr<Notification>;
using NotificationList = std::vector<NotificationPtr>;

} // namespace bwk
