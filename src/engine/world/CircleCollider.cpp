/*
 * Tests points of the world against circles by taking them through the current camera's canvas
 * into each object's own coordinates, where center and radius are given. A current camera must
 * therefore exist.
 */
#include "engine/world/CircleCollider.h"

#include "engine/scene/Scene.h"
#include "engine/world/Camera.h"

#include <algorithm>

namespace bwk {

namespace {

float distanceFromCenter(const CircleCollider& collider, Vec2 worldPoint) {
    return (collider.object().fromCanvas(Camera::current().worldToCanvas(worldPoint)) - collider.center).length();
}

} // namespace

bool CircleCollider::contains(Vec2 worldPoint) const {
    // The cheap check comes first and spares inactive colliders the conversion.
    return isActiveAndEnabled() && distanceFromCenter(*this, worldPoint) <= radius;
}

std::vector<CircleCollider*> CircleCollider::allAt(Vec2 worldPoint) {
    std::vector<CircleCollider*> hits = Scene::current().world().componentsInChildren<CircleCollider>();
    std::erase_if(hits, [worldPoint](const CircleCollider* collider) { return !collider->contains(worldPoint); });
    // Colliders at equal distances keep the order in which the search found them.
    std::ranges::stable_sort(hits, {},
                             [worldPoint](const CircleCollider* hit) { return distanceFromCenter(*hit, worldPoint); });
    return hits;
}

} // namespace bwk
