# Compiler and linker settings shared by every target.

set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
set(CMAKE_POSITION_INDEPENDENT_CODE ON)
set(CMAKE_RUNTIME_OUTPUT_DIRECTORY ${PROJECT_BINARY_DIR})
set(CMAKE_OPTIMIZE_DEPENDENCIES ON)

# Designated initialisers leave members to their defaults on purpose.
add_compile_options(-Wall -Wextra -Wno-missing-field-initializers)

# For every way of building, or each would compile the whole tree for the others. A newer compiler may warn of more, which
# must keep nobody from playing.
if(CMAKE_CXX_COMPILER_ID STREQUAL "GNU" AND CMAKE_CXX_COMPILER_VERSION VERSION_LESS 13)
    set(CMAKE_COMPILE_WARNING_AS_ERROR ON)
endif()

# g++ reports these inside the standard library's own string, vector and optional code when it optimises.
if(CMAKE_CXX_COMPILER_ID STREQUAL "GNU")
    add_compile_options(-Wno-restrict -Wno-maybe-uninitialized)
    add_compile_options("$<$<CONFIG:Release>:-Wno-array-bounds;-Wno-stringop-overflow;-Wno-stringop-overread>")
    # Unity builds include the sources, and it takes the types in them for those of headers.
    add_compile_options($<$<BOOL:${CMAKE_UNITY_BUILD}>:-Wno-subobject-linkage>)
endif()

# A seed must replay the same career on every machine, so no multiplication is fused with an addition.
add_compile_options(-ffp-contract=off)

find_program(CCACHE ccache)
if(CCACHE)
    # Without its inode cache, ccache would read the precompiled headers, of up to 170 MB, anew for every file.
    set(CMAKE_CXX_COMPILER_LAUNCHER
        env CCACHE_BASEDIR=${PROJECT_SOURCE_DIR} CCACHE_INODECACHE=true
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
    add_compile_options($<$<CXX_COMPILER_ID:GNU>:-fpch-preprocess>)
endif()

find_program(MOLD mold)
if(MOLD)
    add_link_options(-fuse-ld=mold)
endif()

# Precompiled for every library.
set(standard_headers
    <algorithm> <array> <chrono> <cmath> <coroutine> <functional> <map> <memory> <optional> <ranges> <set> <span>
    <string> <unordered_map> <variant> <vector> <fmt/format.h>)
