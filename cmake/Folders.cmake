# One static library for each folder of src/ and one test program for the folder of the same name in tests/,
# so that a folder can be built and tested alone: `cmake --build build/check --target base_test`.

# The standard headers are precompiled once for all libraries. ccache is told by the header's own text whether it
# changed, not by the compiler's output, which names the checkout: so one checkout finds the objects of another.
set(common_header ${CMAKE_SOURCE_DIR}/src/base/common.h)
set(common_pch ${CMAKE_BINARY_DIR}/common.pch)
separate_arguments(common_flags NATIVE_COMMAND "${CMAKE_CXX_FLAGS} ${CMAKE_CXX_FLAGS_${VELLMOOR_BUILD_TYPE}}")
get_directory_property(common_options COMPILE_OPTIONS)
add_custom_command(
    OUTPUT ${common_pch}
    COMMAND ${CMAKE_CXX_COMPILER} ${common_flags} ${common_options} -std=c++20 -x c++-header -Xclang -fno-pch-timestamp
            ${common_header} -o ${common_pch}
    DEPENDS ${common_header}
    VERBATIM)
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${common_header})
file(SHA256 ${common_header} common_text)
file(CONFIGURE OUTPUT ${common_pch}.sum CONTENT ${common_text})

function(vellmoor_use_common_header target)
    target_compile_options(${target} PRIVATE -include-pch ${common_pch})
    get_target_property(sources ${target} SOURCES)
    set_source_files_properties(${sources} PROPERTIES OBJECT_DEPENDS ${common_pch})
endfunction()

# What `./check` builds and runs once more under the thread sanitizer.
add_custom_target(thread_tests)

# Under the thread sanitizer only the tests of folders that say THREADS count.
function(vellmoor_test name)
    cmake_parse_arguments(ARG "THREADS" "" "SOURCES;USES" ${ARGN})
    add_executable(${name}_test ${ARG_SOURCES} ${CMAKE_SOURCE_DIR}/tests/every_test_program.cpp)
    target_include_directories(${name}_test PRIVATE ${CMAKE_SOURCE_DIR}/tests)
    target_link_libraries(${name}_test PRIVATE ${ARG_USES} vellmoor_base GTest::gmock GTest::gtest GTest::gtest_main)
    vellmoor_use_common_header(${name}_test)

    set(test ${name})
    if(VELLMOOR_SANITIZE STREQUAL "thread")
        if(NOT ARG_THREADS)
            return()
        endif()
        add_dependencies(thread_tests ${name}_test)
        string(APPEND test "_threads")
    endif()
    add_test(NAME ${test} COMMAND ${name}_test --gtest_brief=1 WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
endfunction()

# vellmoor_folder(app/core USES log engine [PACKAGES PkgConfig::SDL] [TESTS_USE net] [THREADS])
# TESTS_USE: folders that only its tests use, from any floor.
# THREADS: its tests also run under the thread sanitizer.
function(vellmoor_folder folder)
    cmake_parse_arguments(ARG "THREADS" "" "USES;PACKAGES;EXCEPT;TESTS_USE" ${ARGN})
    string(REPLACE "/" "_" name ${folder})

    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/src/${folder}/*.cpp)
    foreach(except ${ARG_EXCEPT})
        list(FILTER sources EXCLUDE REGEX "/src/${folder}/${except}/")
    endforeach()
    if(NOT sources)
        return() # a floor that nobody lives on yet
    endif()
    add_library(vellmoor_${name} STATIC ${sources})
    target_include_directories(vellmoor_${name} PUBLIC ${CMAKE_SOURCE_DIR}/src)
    target_link_libraries(vellmoor_${name} PRIVATE ${ARG_PACKAGES})
    foreach(used ${ARG_USES})
        string(REPLACE "/" "_" used ${used})
        target_link_libraries(vellmoor_${name} PUBLIC $<TARGET_NAME_IF_EXISTS:vellmoor_${used}>)
    endforeach()
    vellmoor_use_common_header(vellmoor_${name})

    file(GLOB_RECURSE tests CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/tests/${folder}/*_test.cpp)
    foreach(except ${ARG_EXCEPT})
        list(FILTER tests EXCLUDE REGEX "/tests/${folder}/${except}/")
    endforeach()
    if(tests)
        set(threads "")
        if(ARG_THREADS)
            set(threads THREADS)
        endif()
        set(used_by_tests ${ARG_TESTS_USE})
        list(TRANSFORM used_by_tests PREPEND vellmoor_)
        list(TRANSFORM used_by_tests REPLACE "/" "_")
        vellmoor_test(${name} SOURCES ${tests} USES vellmoor_${name} ${used_by_tests} ${ARG_PACKAGES} ${threads})
    endif()

    file(GLOB_RECURSE benchmarks CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/tests/${folder}/*_benchmark.cpp)
    foreach(except ${ARG_EXCEPT})
        list(FILTER benchmarks EXCLUDE REGEX "/tests/${folder}/${except}/")
    endforeach()
    foreach(benchmark ${benchmarks})
        get_filename_component(program ${benchmark} NAME_WE)
        add_executable(${program} EXCLUDE_FROM_ALL ${benchmark})
        target_include_directories(${program} PRIVATE ${CMAKE_SOURCE_DIR}/tests)
        target_link_libraries(${program} PRIVATE vellmoor_${name} ${ARG_PACKAGES} benchmark::benchmark)
    endforeach()
endfunction()

# vellmoor_floor(role sect territory USES engine base [TESTS_USE content]): folders side by side, which may use one
# another.
function(vellmoor_floor)
    cmake_parse_arguments(ARG "" "" "USES;TESTS_USE" ${ARGN})
    foreach(folder ${ARG_UNPARSED_ARGUMENTS})
        set(neighbours ${ARG_UNPARSED_ARGUMENTS})
        list(REMOVE_ITEM neighbours ${folder})
        vellmoor_folder(${folder} USES ${neighbours} ${ARG_USES} TESTS_USE ${ARG_TESTS_USE})
    endforeach()
endfunction()

# vellmoor_program(vellmoor-drive src/programs/drive.cpp [more sources] USES engine)
function(vellmoor_program program)
    cmake_parse_arguments(ARG "" "" "USES;PACKAGES" ${ARGN})
    add_executable(${program} ${ARG_UNPARSED_ARGUMENTS})
    target_link_libraries(${program} PRIVATE ${ARG_PACKAGES})
    foreach(used ${ARG_USES})
        string(REPLACE "/" "_" used ${used})
        target_link_libraries(${program} PRIVATE vellmoor_${used})
    endforeach()
endfunction()
