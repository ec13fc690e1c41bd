// For tests and tools: raise an error that tells how it is, where the pools are not as expected.
#pragma once

#include "engine/scene/node.h"

namespace Vellmoor::ResourceLoader {

using engine::Handle;
using engine::Node;

void AssertEmpty();  // no pool at all
void AssertPoolCount(int count);
void AssertAllocatedCount(int count);
void AssertNotInPool(const Handle<Node>& original);
void AssertInPool(const Handle<Node>& original, int total, int available, int cloned);
void AssertInAllocated(const Handle<Node>& clone, const Handle<Node>& original);

}  // namespace Vellmoor::ResourceLoader
