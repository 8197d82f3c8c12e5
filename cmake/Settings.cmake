set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_POSITION_INDEPENDENT_CODE ON)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
set(CMAKE_CXX_ARCHIVE_CREATE "<CMAKE_AR> rcsT <TARGET> <OBJECTS>")

set(SANITIZERS -fsanitize=address,undefined,float-cast-overflow -fno-sanitize=null,alignment,object-size,vptr
    -fno-sanitize-recover=all)
set(CMAKE_CXX_FLAGS_RELEASE "-O2 -DNDEBUG")
set(CMAKE_CXX_FLAGS_CHECK "-Og")

# Ticks and 32-bit numbers wrap, and some results depend on plain doubles.
add_compile_options(-Wall -Wextra -Wno-missing-field-initializers -fwrapv -ffp-contract=off -g1
    -ffile-prefix-map=${CMAKE_SOURCE_DIR}/= "$<$<CONFIG:check>:-Werror;${SANITIZERS}>")
add_compile_definitions(QT_NO_KEYWORDS QT_NO_FOREACH "$<$<CONFIG:check>:QT_FORCE_ASSERTS>")
add_link_options(-fuse-ld=lld "$<$<CONFIG:check>:${SANITIZERS}>")
include_directories(src ${CMAKE_SOURCE_DIR})
