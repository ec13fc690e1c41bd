// Where something lies between all that is seen in the world, from back to front. Drawing and the finger have
// to agree on it.
#pragma once

#include "engine/stage/camera.h"
#include "engine/stage/figure.h"

namespace Vellmoor::engine {

class Depth {
  public:
    // `number` decides where nothing else does: who came later lies in front.
    Depth(const Camera& camera, const Node& node, int order, const Figure* figure, size_t number)
        : order_(order), nearness_(-camera.DepthOf(node.Position())), number_(number) {
        if (figure == nullptr) return;
        // Among the others, the whole figure counts; among its own parts, each of them.
        partOrder_ = order_;
        partNearness_ = nearness_;
        figure_ = figure->Number();
        order_ = figure->Order();
        nearness_ = -camera.DepthOf(figure->GetNode().Position());
    }

    bool operator<(const Depth& other) const { return Key() < other.Key(); }

  private:
    std::tuple<int, float, uint64_t, int, float, size_t> Key() const {
        return {order_, nearness_, figure_, partOrder_, partNearness_, number_};
    }

    int order_;
    float nearness_;
    uint64_t figure_ = 0;  // keeps the parts of two at the same place apart
    int partOrder_ = 0;
    float partNearness_ = 0;
    size_t number_;
};

}  // namespace Vellmoor::engine
