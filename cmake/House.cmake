# The house from the ground up. A folder may include what it USES, and what comes with that: nothing else, never what
# stands below it in this list. A test keeps it so, and refuses an arrow that no include takes.
vellmoor_folder(base)
vellmoor_folder(engine USES base PACKAGES PkgConfig::SDL PkgConfig::DRAWING PkgConfig::SQLITE PkgConfig::PUGIXML PkgConfig::CURL THREADS)
vellmoor_folder(planner USES base)  # how somebody finds out by himself what to do
vellmoor_folder(log USES engine PACKAGES PkgConfig::SPDLOG PkgConfig::PUGIXML THREADS)
vellmoor_folder(util USES log PACKAGES PkgConfig::PUGIXML PkgConfig::SSL PkgConfig::ZLIB PkgConfig::LZMA PkgConfig::LZ4 THREADS)
vellmoor_folder(env USES util)
# What the game and the services outside say to each other over the web. Both sides read it.
vellmoor_folder(backend USES util)
# What both ends of the fast line share.
vellmoor_folder(rdt USES backend THREADS BENCHMARKS_USE PkgConfig::ENET)
# Below the game and its side of the wire, so that neither can lean on the other's.
vellmoor_folder(server USES rdt PACKAGES PkgConfig::SSL PkgConfig::WEB_SERVER TESTS_USE net persist THREADS)
vellmoor_folder(app/core USES log)
vellmoor_folder(persist USES util THREADS)
vellmoor_folder(resource USES env backend persist THREADS)
vellmoor_folder(content/bundles USES resource)
vellmoor_folder(net USES env rdt THREADS)
vellmoor_folder(boot USES net resource TESTS_USE app/core)

# The game's domains speak to the player through the windows' own floor. The windows themselves lie above them.
vellmoor_folder(ui/framework USES app/core resource)

# Tools that nothing uses yet. They stay built and tested, for the day when somebody needs one.
vellmoor_folder(attic USES app/core resource)

# What the game has to do with its servers.
vellmoor_folder(online USES ui/framework net PACKAGES secrets_headers TESTS_USE server THREADS)

# What every domain may read: fixed content and saved state of them all, settings and texts. No rules.
vellmoor_folder(game ROWS_AND_RECORDS_OF script arts articles role world sect story territory travel adventure battle
                USES online TESTS_USE script/commands content)
vellmoor_folder(avatar USES game TESTS_USE script/commands content)
# The way from one part of the game to the next.
vellmoor_folder(app/loading USES game)

# The domains, each with its own rules. Every USES is an arrow that is needed; who lies above is asked by a request.
vellmoor_folder(script USES game TESTS_USE script/commands content)
vellmoor_folder(arts USES script TESTS_USE script/commands content)                # martial arts and what they do
vellmoor_folder(articles USES arts TESTS_USE script/commands content)              # manuals teach arts
vellmoor_folder(fighters USES script TESTS_USE script/commands content)            # numbers alone: roles stand on them
vellmoor_folder(places USES script TESTS_USE script/commands content)              # where everything else happens
vellmoor_folder(role USES articles fighters places TESTS_USE script/commands content BENCHMARKS_USE GTest::gmock GTest::gtest)  # people carry and wear things, and are met at places
vellmoor_folder(work USES role TESTS_USE script/commands content)                  # jobs that the sect hands out
vellmoor_folder(world USES role TESTS_USE script/commands content)                 # other powers consist of people
vellmoor_folder(sect USES world work TESTS_USE script/commands content)            # the player's own, among them
vellmoor_folder(story USES sect TESTS_USE script/commands content)                 # scenes change the sect and its people
vellmoor_folder(battle USES sect planner TESTS_USE script/commands content)             # people fight with what the sect gave them
vellmoor_folder(adventure/stories USES story TESTS_USE script/commands content)    # what is planned for a day, and what has been lived
vellmoor_folder(territory USES story TESTS_USE script/commands content)            # scenes begin at places
vellmoor_folder(life USES sect app/loading TESTS_USE script/commands content BENCHMARKS_USE GTest::gmock GTest::gtest)  # people act where they live and work
vellmoor_folder(travel USES battle adventure/stories TESTS_USE script/commands content)  # journeys lead into fights and stories
vellmoor_folder(travel/scene USES travel avatar TESTS_USE script/commands content)  # how they are seen
vellmoor_folder(adventure/cards USES travel TESTS_USE script/commands content)  # stories that are no scenes, and what they cost
vellmoor_folder(adventure USES adventure/stories TESTS_USE script/commands content)

# The game as a whole: how it begins, how its time passes, how it is saved and lost.
vellmoor_folder(round USES boot life territory travel battle adventure adventure/cards TESTS_USE script/commands content)
# What lines of content can do with all of it.
vellmoor_folder(script/commands USES round TESTS_USE content BENCHMARKS_USE PkgConfig::LUA)

# The windows, and the game's way through them from the start on.
vellmoor_folder(ui/screens USES round avatar travel/scene TESTS_USE app/flow script/commands driver content BENCHMARKS_USE GTest::gmock GTest::gtest)
vellmoor_folder(app/flow/login USES boot game TESTS_USE server)
vellmoor_folder(app/flow USES app/flow/login ui/screens TESTS_USE script/commands content server)

vellmoor_folder(driver USES engine)

# What is started. `vellmoor` is the game in a window, `vellmoor-drive` the same game played by commands.
file(GLOB gallery CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/src/programs/gallery/*.cpp)
set(start src/programs/start.cpp src/programs/options.cpp ${gallery})
add_library(vellmoor_start STATIC ${start})
vellmoor_compile_with(common ${start})
target_link_libraries(vellmoor_start PUBLIC vellmoor_app_flow vellmoor_script_commands)
vellmoor_program(vellmoor src/programs/play.cpp USES start)
vellmoor_program(vellmoor-drive src/programs/drive.cpp src/programs/game_commands.cpp src/programs/journey_walker.cpp src/programs/road_reader.cpp src/programs/wanderer.cpp USES start driver)
vellmoor_program(vellmoor-server src/programs/server.cpp USES server persist)
vellmoor_program(vellmoor-speed src/programs/speed.cpp USES net)
# A game that is played alone starts it, and tests kill it.
foreach(target vellmoor vellmoor-drive server_test online_test app_flow_login_test app_flow_test)
    add_dependencies(${target} vellmoor-server)
endforeach()

# What checks and packs its content.
vellmoor_folder(content USES content/bundles script PACKAGES PkgConfig::PUGIXML)
vellmoor_program(vellmoor-pack src/programs/pack.cpp USES content script/commands)

# Packed again by every build that finds the content changed. The game reads nothing else.
file(GLOB_RECURSE content CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/content/*)
set(packed ${CMAKE_BINARY_DIR}/packed)
add_custom_command(OUTPUT ${packed}/ktframework_resourceabindex.bundle
                   COMMAND vellmoor-pack ${CMAKE_SOURCE_DIR}/content ${packed}
                   DEPENDS vellmoor-pack ${content})
add_custom_target(packed_content ALL DEPENDS ${packed}/ktframework_resourceabindex.bundle)
add_dependencies(vellmoor packed_content)
add_dependencies(vellmoor-drive packed_content)
add_dependencies(app_flow_login_test packed_content)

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
