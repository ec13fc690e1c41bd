# One static library for each folder of src/ and one test program for the folder of the same name in tests/,
# so that a folder can be built and tested alone: `cmake --build build/check --target base_test`.

# What nearly every file includes is compiled once: the standard headers for all libraries, and those of the test
# framework, too, for all tests.
separate_arguments(common_flags NATIVE_COMMAND "${CMAKE_CXX_FLAGS} ${CMAKE_CXX_FLAGS_${VELLMOOR_BUILD_TYPE}}")
get_directory_property(common_options COMPILE_OPTIONS)

# vellmoor_precompile(tests tests/common.h src/base/common.h OPTIONS -O0): the first of the headers, which includes
# the others.
function(vellmoor_precompile name header)
    cmake_parse_arguments(ARG "" "" "OPTIONS" ${ARGN})
    set(pch ${CMAKE_BINARY_DIR}/${name}.pch)
    add_custom_command(
        OUTPUT ${pch}
        COMMAND ${CMAKE_CXX_COMPILER} ${common_flags} ${common_options} ${ARG_OPTIONS} -std=c++20
                -I${CMAKE_SOURCE_DIR}/src -x c++-header -Xclang -fno-pch-timestamp -fpch-instantiate-templates
                ${CMAKE_SOURCE_DIR}/${header} -o ${pch}
        DEPENDS ${header} ${ARG_UNPARSED_ARGUMENTS}
        VERBATIM)
    # ccache is told by the headers' own text whether they changed, not by the compiler's output, which names the
    # checkout: so one checkout finds the objects of another.
    set(text ${ARG_OPTIONS})
    foreach(file ${header} ${ARG_UNPARSED_ARGUMENTS})
        set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${file})
        file(SHA256 ${CMAKE_SOURCE_DIR}/${file} hash)
        list(APPEND text ${hash})
    endforeach()
    file(CONFIGURE OUTPUT ${pch}.sum CONTENT "${text}")
endfunction()

# vellmoor_compile_with(tests a_test.cpp b_test.cpp OPTIONS -O0)
function(vellmoor_compile_with name)
    cmake_parse_arguments(ARG "" "" "OPTIONS" ${ARGN})
    set(pch ${CMAKE_BINARY_DIR}/${name}.pch)
    set_source_files_properties(${ARG_UNPARSED_ARGUMENTS} PROPERTIES OBJECT_DEPENDS ${pch}
                                COMPILE_OPTIONS "${ARG_OPTIONS};-include-pch;${pch}")
endfunction()

# To improve a test's code takes the compiler longer than to run it as it stands. What it tests is improved.
set(test_options -O0 -DGTEST_HAS_PTHREAD=1) # the second is what GTest::gtest tells its users
vellmoor_precompile(common src/base/common.h)
vellmoor_precompile(tests tests/common.h src/base/common.h OPTIONS ${test_options})

# What `./check` builds and runs once more under the thread sanitizer.
add_custom_target(thread_tests)

# Under the thread sanitizer only the tests of folders that say THREADS count.
function(vellmoor_test name)
    cmake_parse_arguments(ARG "THREADS" "" "SOURCES;USES" ${ARGN})
    set(program ${CMAKE_SOURCE_DIR}/tests/every_test_program.cpp) # has to be the first: it says why
    add_executable(${name}_test ${program} ${ARG_SOURCES})
    vellmoor_compile_with(common ${program})
    vellmoor_compile_with(tests ${ARG_SOURCES} OPTIONS ${test_options})
    target_include_directories(${name}_test PRIVATE ${CMAKE_SOURCE_DIR}/tests)
    target_link_libraries(${name}_test PRIVATE ${ARG_USES} vellmoor_base GTest::gmock GTest::gtest GTest::gtest_main)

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

# Every folder that has a line of its own in the house: no other takes its files along.
file(STRINGS ${CMAKE_SOURCE_DIR}/cmake/House.cmake VELLMOOR_FOLDERS REGEX "^vellmoor_folder\\(")
list(TRANSFORM VELLMOOR_FOLDERS REPLACE "^vellmoor_folder\\(([^ )]+).*" "\\1")

# The files below src/ or tests/ that belong to a folder: vellmoor_files(found src role "*.cpp")
function(vellmoor_files result side folder pattern)
    file(GLOB_RECURSE files CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${side}/${folder}/${pattern})
    foreach(inner ${VELLMOOR_FOLDERS})
        if(inner MATCHES "^${folder}/")
            list(FILTER files EXCLUDE REGEX "/${side}/${inner}/")
        endif()
    endforeach()
    set(${result} ${files} PARENT_SCOPE)
endfunction()

# Writes <all_records.h>, through which the root of the save tree learns the classes of its children: a new record
# needs no line there.
function(vellmoor_all_records)
    set(includes "")
    foreach(domain ${ARGN})
        file(GLOB headers CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR}/src ${CMAKE_SOURCE_DIR}/src/${domain}/records/*.h)
        foreach(header ${headers})
            string(APPEND includes "#include \"${header}\"\n")
        endforeach()
    endforeach()
    file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/all_records.h CONTENT "${includes}")
    set_source_files_properties(${CMAKE_SOURCE_DIR}/src/game/records/game_records.cpp PROPERTIES
                                INCLUDE_DIRECTORIES ${CMAKE_BINARY_DIR})
endfunction()

# vellmoor_folder(app/core USES log engine [PACKAGES PkgConfig::SDL] [TESTS_USE net] [THREADS])
# TESTS_USE: folders that only its tests use, from any floor.
# THREADS: its tests also run under the thread sanitizer.
# ROWS_AND_RECORDS_OF: domains whose fixed content and saved state are part of it.
function(vellmoor_folder folder)
    cmake_parse_arguments(ARG "THREADS" "" "USES;PACKAGES;TESTS_USE;BENCHMARKS_USE;ROWS_AND_RECORDS_OF" ${ARGN})
    string(REPLACE "/" "_" name ${folder})

    vellmoor_files(sources src ${folder} *.cpp)
    if(folder IN_LIST VELLMOOR_DOMAINS)
        list(FILTER sources EXCLUDE REGEX "/src/${folder}/(records|tables)/")
    endif()
    foreach(domain ${ARG_ROWS_AND_RECORDS_OF})
        file(GLOB data CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/src/${domain}/records/*.cpp
             ${CMAKE_SOURCE_DIR}/src/${domain}/tables/*.cpp)
        list(APPEND sources ${data})
    endforeach()
    if(ARG_ROWS_AND_RECORDS_OF)
        set(VELLMOOR_DOMAINS ${ARG_ROWS_AND_RECORDS_OF} PARENT_SCOPE)
        vellmoor_all_records(${ARG_ROWS_AND_RECORDS_OF})
    endif()
    list(TRANSFORM ARG_USES REPLACE "/" "_")
    list(TRANSFORM ARG_USES PREPEND vellmoor_)
    if(sources)
        add_library(vellmoor_${name} STATIC ${sources})
        target_include_directories(vellmoor_${name} PUBLIC ${CMAKE_SOURCE_DIR}/src)
        target_link_libraries(vellmoor_${name} PUBLIC ${ARG_USES} PRIVATE ${ARG_PACKAGES})
        vellmoor_compile_with(common ${sources})
    else() # headers alone, or nobody lives there yet
        add_library(vellmoor_${name} INTERFACE)
        target_link_libraries(vellmoor_${name} INTERFACE ${ARG_USES})
    endif()

    set(used_by_tests ${ARG_TESTS_USE})
    list(TRANSFORM used_by_tests REPLACE "/" "_")
    list(TRANSFORM used_by_tests PREPEND vellmoor_)
    vellmoor_files(tests tests ${folder} *_test.cpp)
    if(tests)
        set(threads "")
        if(ARG_THREADS)
            set(threads THREADS)
        endif()
        vellmoor_test(${name} SOURCES ${tests} USES vellmoor_${name} ${used_by_tests} ${ARG_PACKAGES} ${threads})
    endif()

    vellmoor_files(benchmarks tests ${folder} *_benchmark.cpp)
    foreach(benchmark ${benchmarks})
        get_filename_component(program ${benchmark} NAME_WE)
        add_executable(${program} EXCLUDE_FROM_ALL ${benchmark})
        target_include_directories(${program} PRIVATE ${CMAKE_SOURCE_DIR}/tests)
        target_link_libraries(${program} PRIVATE vellmoor_${name} ${used_by_tests} ${ARG_PACKAGES} ${ARG_BENCHMARKS_USE}
                              benchmark::benchmark)
    endforeach()
endfunction()

# vellmoor_program(vellmoor-drive src/programs/drive.cpp [more sources] USES engine)
function(vellmoor_program program)
    cmake_parse_arguments(ARG "" "" "USES;PACKAGES" ${ARGN})
    add_executable(${program} ${ARG_UNPARSED_ARGUMENTS})
    vellmoor_compile_with(common ${ARG_UNPARSED_ARGUMENTS})
    target_link_libraries(${program} PRIVATE ${ARG_PACKAGES})
    foreach(used ${ARG_USES})
        string(REPLACE "/" "_" used ${used})
        target_link_libraries(${program} PRIVATE vellmoor_${used})
    endforeach()
endfunction()
