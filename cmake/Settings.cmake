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
# This mold can put thread-local data where no page is mapped, and the protected part of the program begins there: then
# it doesn't start. The tests do without that protection. And where the parts of a program share pages, it can look for
# their places for ever.
add_link_options(-fuse-ld=mold -Wl,-z,separate-loadable-segments "$<$<CONFIG:check>:${SANITIZERS};-Wl,-z,norelro>")
include_directories(src ${CMAKE_SOURCE_DIR})
