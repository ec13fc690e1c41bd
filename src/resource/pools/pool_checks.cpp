#include "resource/pools/pool_checks.h"

#include "resource/pools/pool_root.h"
#include "resource/resource_loader.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

using engine::Handle;
using engine::Node;

namespace {

void Expect(bool isRight, const std::string& what) {
    if (!isRight) throw Error(what + "\n" + ResourceLoader::DumpCurrentPoolStatus());
}

TemplatePool& PoolOf(const Handle<Node>& original) {
    auto pool = PoolRoot::Instance().Find(original);
    Expect(static_cast<bool>(pool), "the template has no pool");
    return *pool;
}

}  // namespace

void ResourceLoader::AssertEmpty() {
    AssertPoolCount(0);
    AssertAllocatedCount(0);
}

void ResourceLoader::AssertPoolCount(int count) {
    Expect(PoolCount() == count, StringExt::f("wanted {0} pools", count));
}

void ResourceLoader::AssertAllocatedCount(int count) {
    Expect(AllocatedCount() == count, StringExt::f("wanted {0} copies in use", count));
}

void ResourceLoader::AssertNotInPool(const Handle<Node>& original) {
    Expect(!PoolRoot::Instance().Find(original), "the template has a pool");
}

void ResourceLoader::AssertInPool(const Handle<Node>& original, int total, int available, int cloned) {
    auto& pool = PoolOf(original);
    Expect(pool.Total() == total && pool.Cached() == available && pool.Count().Cloned == cloned,
           StringExt::f("wanted Total[{0}] Cached[{1}] Cloned[{2}]", total, available, cloned));
}

void ResourceLoader::AssertInAllocated(const Handle<Node>& clone, const Handle<Node>& original) {
    auto pooled = clone ? clone->Get<PooledClone>() : nullptr;
    bool isInUse =
        pooled && pooled->pool.Get() == &PoolOf(original) && pooled->state != PooledClone::State::Free;
    Expect(isInUse, "the copy is not in use, or not of that template");
}

}  // namespace Vellmoor
