# The libraries that the house stands on; scripts/prepare installs them.
find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
find_package(GTest REQUIRED)
find_package(benchmark REQUIRED)

pkg_check_modules(SDL REQUIRED IMPORTED_TARGET sdl2 SDL2_image SDL2_mixer)
pkg_check_modules(DRAWING REQUIRED IMPORTED_TARGET cairo pangocairo pangoft2 fontconfig librsvg-2.0)
pkg_check_modules(SQLITE REQUIRED IMPORTED_TARGET sqlite3)
pkg_check_modules(PUGIXML REQUIRED IMPORTED_TARGET pugixml)
pkg_check_modules(CURL REQUIRED IMPORTED_TARGET libcurl)
pkg_check_modules(WEB_SERVER REQUIRED IMPORTED_TARGET libmicrohttpd)
pkg_check_modules(SSL REQUIRED IMPORTED_TARGET libcrypto)
pkg_check_modules(ZLIB REQUIRED IMPORTED_TARGET zlib)
pkg_check_modules(LZMA REQUIRED IMPORTED_TARGET liblzma)
pkg_check_modules(LZ4 REQUIRED IMPORTED_TARGET liblz4)
pkg_check_modules(SPDLOG REQUIRED IMPORTED_TARGET spdlog)
pkg_check_modules(LUA REQUIRED IMPORTED_TARGET lua5.4)  # a benchmark measures the game's own scripts against it
pkg_check_modules(ENET REQUIRED IMPORTED_TARGET libenet)  # another one measures the fast line against it
pkg_check_modules(SECRETS REQUIRED libsecret-1)

# The game asks for the desktop's store of secrets when it runs, and does without where there is none.
add_library(secrets_headers INTERFACE)
target_include_directories(secrets_headers SYSTEM INTERFACE ${SECRETS_INCLUDE_DIRS})

# Their feature macros would not fit the shared precompiled header, and nothing here needs them.
set_target_properties(PkgConfig::SDL PROPERTIES INTERFACE_COMPILE_OPTIONS "")
