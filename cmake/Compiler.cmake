# One set of flags for everything, so that all libraries can share one precompiled header.
find_program(CCACHE ccache)
if(CCACHE)
    # Paths are rewritten relative to the checkout: a second checkout then finds the first one's objects.
    set(CMAKE_CXX_COMPILER_LAUNCHER
        ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_PCH_EXTSUM=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()

add_compile_options(-pthread -Wall -Wextra -Wpedantic -Werror -Wno-missing-field-initializers
                    -ffile-prefix-map=${CMAKE_SOURCE_DIR}/=)
# Of the packages, a program loads only what it calls: each one costs it time at its start.
add_link_options(-fuse-ld=lld -Wl,--as-needed)

string(TOUPPER "${CMAKE_BUILD_TYPE}" VELLMOOR_BUILD_TYPE)
if(CMAKE_BUILD_TYPE STREQUAL "Debug")
    add_compile_options(-O1 -gline-tables-only -fno-omit-frame-pointer)
endif()

if(VELLMOOR_SANITIZE)
    add_compile_options(-fsanitize=${VELLMOOR_SANITIZE} -fno-sanitize-recover=all)
    add_link_options(-fsanitize=${VELLMOOR_SANITIZE})
endif()
