# The house from the ground up. A folder may use what stands above it in this list, never what stands below.
# USES names the nearest floors; what those use comes with them.
vellmoor_folder(base)
vellmoor_folder(engine USES base PACKAGES PkgConfig::SDL PkgConfig::DRAWING PkgConfig::SQLITE PkgConfig::PUGIXML PkgConfig::CURL THREADS)
vellmoor_folder(log USES engine PACKAGES PkgConfig::SPDLOG PkgConfig::PUGIXML THREADS)
vellmoor_folder(util USES log PACKAGES PkgConfig::PUGIXML PkgConfig::SSL PkgConfig::ZLIB PkgConfig::LZMA PkgConfig::LZ4 THREADS)
vellmoor_folder(boot/env USES util)
# Below the game and its side of the wire, so that neither can lean on the other's.
vellmoor_folder(server USES util PACKAGES PkgConfig::SSL TESTS_USE net persist THREADS)
vellmoor_folder(app/core USES util)
vellmoor_folder(persist USES app/core boot/env THREADS)
vellmoor_folder(resource USES persist THREADS)
vellmoor_folder(content/bundles USES resource)
vellmoor_folder(net USES boot/env THREADS)
vellmoor_folder(boot EXCEPT env USES net resource)

# The game's domains speak to the player through the windows' own floor. The windows themselves lie above them.
vellmoor_folder(ui/framework USES resource)

# What the game has to do with its servers, and above its domains the way in.
vellmoor_folder(online EXCEPT login USES ui/framework boot PACKAGES secrets_headers TESTS_USE server THREADS)

# The game: its domains stand side by side on one floor, and each may use the others.
vellmoor_floor(app/flow/loading game script role sect territory travel adventure story battle avatar USES online
               TESTS_USE content)

vellmoor_folder(online/login USES game TESTS_USE server)

# The windows, and the game's way through them from the start on.
vellmoor_folder(ui/screens USES game TESTS_USE app/flow driver content)
vellmoor_folder(app/flow EXCEPT loading USES ui/screens online/login TESTS_USE content server)

vellmoor_folder(driver USES engine)

# What is started. `vellmoor` is the game in a window, `vellmoor-drive` the same game played by commands.
set(start src/programs/start.cpp src/programs/options.cpp src/programs/gallery.cpp src/programs/window_samples.cpp)
add_library(vellmoor_start STATIC ${start})
vellmoor_compile_with(common ${start})
target_link_libraries(vellmoor_start PUBLIC vellmoor_app_flow)
vellmoor_program(vellmoor src/programs/play.cpp USES start)
vellmoor_program(vellmoor-drive src/programs/drive.cpp src/programs/game_commands.cpp USES start driver)
vellmoor_program(vellmoor-server src/programs/server.cpp USES server persist)
# A game that is played alone starts it, and tests kill it.
foreach(target vellmoor vellmoor-drive server_test online_test online_login_test app_flow_test)
    add_dependencies(${target} vellmoor-server)
endforeach()

# What checks and packs its content.
vellmoor_folder(content EXCEPT bundles USES content/bundles game PACKAGES PkgConfig::PUGIXML)
vellmoor_program(vellmoor-pack src/programs/pack.cpp USES content)

# Packed again by every build that finds the content changed. The game reads nothing else.
file(GLOB_RECURSE content CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/content/*)
set(packed ${CMAKE_BINARY_DIR}/packed)
add_custom_command(OUTPUT ${packed}/ktframework_resourceabindex.bundle
                   COMMAND ${CMAKE_COMMAND} -E rm -rf ${packed}
                   COMMAND vellmoor-pack ${CMAKE_SOURCE_DIR}/content ${packed}
                   DEPENDS vellmoor-pack ${content})
add_custom_target(packed_content ALL DEPENDS ${packed}/ktframework_resourceabindex.bundle)
add_dependencies(vellmoor packed_content)
add_dependencies(vellmoor-drive packed_content)
add_dependencies(online_login_test packed_content)

# RapidJSON's header has a line that newer compilers refuse, unless they leave unused templates alone.
set_source_files_properties(${CMAKE_SOURCE_DIR}/tests/util/json/json_benchmark.cpp PROPERTIES COMPILE_OPTIONS
                            "-fdelayed-template-parsing;-Wno-delayed-template-parsing-in-cxx20")

# Keeps the floors apart and SDL inside the engine.
vellmoor_test(house SOURCES tests/house/floors_test.cpp)

# The stories that the driver plays: one file of commands each.
if(TARGET vellmoor-drive AND NOT VELLMOOR_SANITIZE STREQUAL "thread")
    file(GLOB stories CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/tests/play/*.txt)
    foreach(story ${stories})
        get_filename_component(name ${story} NAME_WE)
        add_test(NAME play_${name} COMMAND ${CMAKE_SOURCE_DIR}/scripts/play-story $<TARGET_FILE:vellmoor-drive> ${story}
                 WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
        set_tests_properties(play_${name} PROPERTIES LABELS play)
    endforeach()
endif()
