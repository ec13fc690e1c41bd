# The house from the ground up. A folder may use what stands above it in this list, never what stands below.
vellmoor_folder(base)
vellmoor_folder(engine USES base PACKAGES PkgConfig::SDL PkgConfig::SQLITE PkgConfig::PUGIXML PkgConfig::CURL)
vellmoor_folder(log USES engine base)
vellmoor_folder(util USES log engine base PACKAGES PkgConfig::PUGIXML PkgConfig::SSL PkgConfig::ZLIB PkgConfig::LZMA PkgConfig::LZ4)
