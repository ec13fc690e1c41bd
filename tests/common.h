// The headers that nearly every test needs, precompiled once for all of them.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "base/common.h"
