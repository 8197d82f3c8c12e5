# One library for each folder of src/, collected by folder. Layers of one tier may reach each other;
# a tier links only itself and what lies below.
set(TIER_Platform Platform)
set(TIER_Core Resources Logging Foundation Logics Externals)
set(TIER_Screens Rendering Components Utilities Processors launcher)

add_library(Common INTERFACE)
target_link_libraries(Common INTERFACE Qt6::Core Qt6::Gui Qt6::Network Qt6::Svg Qt6::DBus qt6keychain SDL2::SDL2
    SDL2_mixer::SDL2_mixer nlohmann_json::nlohmann_json ZLIB::ZLIB OpenSSL::Crypto)

# One small precompiled header for all.
file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/Precompiled.cpp CONTENT "") # left alone if it is there
add_library(Precompiled OBJECT ${CMAKE_BINARY_DIR}/Precompiled.cpp)
target_link_libraries(Precompiled PUBLIC Common)
set(PRECOMPILED <QString> <QList> <QHash> <QImage> <functional> <memory> <vector>)
target_precompile_headers(Precompiled PRIVATE ${PRECOMPILED})
file(GENERATE OUTPUT ${CMAKE_BINARY_DIR}/CMakeFiles/Precompiled.dir/cmake_pch.hxx.gch.sum
    CONTENT "${PRECOMPILED} ${Qt6_VERSION} ${CMAKE_CXX_COMPILER_VERSION} $<CONFIG> ${CMAKE_CXX_FLAGS_CHECK} ${CMAKE_CXX_FLAGS_RELEASE} ${SANITIZERS}")

function(use_common TARGET)
    target_link_libraries(${TARGET} PUBLIC Common)
    target_precompile_headers(${TARGET} REUSE_FROM Precompiled)
endfunction()

# Half of the time of a whole build goes into reading the same headers for each small source. With UNITY the sources of
# neighbouring folders are compiled as one: what a first build wants, while daily work is quicker with single ones.
# Where a new name meets another's, `build_joined` (prepare.sh) puts the group on a list of the build's own, and its
# sources are compiled one by one. A group ends with the folder above, so that a new folder moves only its neighbours.
# The many sources of one folder, as the tests and the local server's features, are joined with those of the same letter.
if(EXISTS ${CMAKE_BINARY_DIR}/apart.txt)
    file(STRINGS ${CMAKE_BINARY_DIR}/apart.txt APART_HERE)
endif()
set(JOINED_Logics 16) # folders; one, where nothing is said
set(JOINED_Processors 4)
function(join_folders TARGET)
    if(NOT UNITY)
        return()
    endif()
    set_target_properties(${TARGET} PROPERTIES UNITY_BUILD ON UNITY_BUILD_MODE GROUP)
    get_target_property(SOURCES ${TARGET} SOURCES)
    set(JOINED 1)
    if(DEFINED JOINED_${TARGET})
        set(JOINED ${JOINED_${TARGET}})
    endif()
    set(LAST "")
    foreach(SOURCE ${SOURCES})
        if(SOURCE MATCHES "\\.cpp$")
            file(RELATIVE_PATH SOURCE_HERE ${CMAKE_SOURCE_DIR} ${SOURCE})
            get_filename_component(FOLDER ${SOURCE_HERE} DIRECTORY)
            if(NOT FOLDER STREQUAL LAST)
                get_filename_component(PARENT ${FOLDER} DIRECTORY)
                if(NOT PARENT STREQUAL LAST_PARENT OR COUNT EQUAL JOINED)
                    string(MAKE_C_IDENTIFIER "${FOLDER}" GROUP)
                    set(COUNT 0)
                endif()
                math(EXPR COUNT "${COUNT} + 1")
                set(LAST ${FOLDER})
                set(LAST_PARENT ${PARENT})
            endif()
            if(FOLDER MATCHES "^(devserver/features|tests/.*)$")
                get_filename_component(NAME ${SOURCE} NAME)
                string(REGEX REPLACE "^(TProcessor|T)?(Window)?([A-Z]).*" "\\3" LETTER ${NAME})
                string(MAKE_C_IDENTIFIER "${FOLDER}_${LETTER}" GROUP)
            endif()
            if(NOT GROUP IN_LIST APART_HERE)
                set_source_files_properties(${SOURCE} PROPERTIES UNITY_GROUP ${GROUP})
            endif()
        endif()
    endforeach()
endfunction()

# The list of all features: every `void FeatureName(TFeatures&)` that stands in a Feature.cpp or a HeroRows.cpp.
function(write_features TIER SOURCES)
    set(DECLARED "")
    set(CALLED "")
    foreach(SOURCE ${SOURCES})
        if(SOURCE MATCHES "(/Feature|Rows)\\.cpp$")
            set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${SOURCE})
            file(STRINGS ${SOURCE} FUNCTIONS REGEX "^[a-zA-Z].*[ &*]Feature[A-Za-z0-9_]+ *\\(")
            foreach(FUNCTION ${FUNCTIONS})
                if(NOT FUNCTION MATCHES "^void (Feature[A-Za-z0-9_]+)\\(TFeatures& ") # it would be in no list
                    message(FATAL_ERROR "${SOURCE}: write `void FeatureName(TFeatures& features)`, not ${FUNCTION}")
                endif()
                set(FUNCTION ${CMAKE_MATCH_1})
                if(CALLED MATCHES " ${FUNCTION}\\(") # the linker would take one of them, and say nothing
                    message(FATAL_ERROR "${SOURCE}: another folder has ${FUNCTION} too")
                endif()
                string(APPEND DECLARED "void ${FUNCTION}(TFeatures&);\n")
                string(APPEND CALLED "    ${FUNCTION}(*this);\n")
            endforeach()
        endif()
    endforeach()
    file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/Features_${TIER}.cpp @ONLY
        CONTENT "#include \"Foundation/TFeatures.h\"\n\n@DECLARED@\nTFeatures::TFeatures() {\n@CALLED@}\n")
endfunction()

# A program stands on one tier, and has the features up to there. They are no library: of two lists the linker would
# take the first that it meets.
function(stand_on TIER PROGRAM)
    target_link_libraries(${PROGRAM} PRIVATE Up_To_${TIER})
    if(NOT TIER STREQUAL Platform)
        target_sources(${PROGRAM} PRIVATE ${CMAKE_BINARY_DIR}/Features_${TIER}.cpp)
    endif()
endfunction()

set(BELOW "")
set(ALL_SOURCES "")
foreach(TIER Platform Core Screens)
    foreach(LAYER ${TIER_${TIER}})
        file(GLOB_RECURSE SOURCES CONFIGURE_DEPENDS src/${LAYER}/*.cpp)
        file(GLOB_RECURSE DATA CONFIGURE_DEPENDS src/${LAYER}/*.qrc) # files that ship inside the program
        if(SOURCES)
            list(APPEND ALL_SOURCES ${SOURCES})
            add_library(${LAYER} STATIC ${SOURCES} ${DATA})
            set_target_properties(${LAYER} PROPERTIES AUTORCC ON)
            use_common(${LAYER})
            join_folders(${LAYER})
            list(APPEND BELOW ${LAYER})
        endif()
    endforeach()
    # What links against this tier: its layers and all below, as one group.
    write_features(${TIER} "${ALL_SOURCES}")
    list(JOIN BELOW "," GROUP)
    add_library(Up_To_${TIER} INTERFACE)
    target_link_libraries(Up_To_${TIER} INTERFACE "$<LINK_GROUP:RESCAN,${GROUP}>" Common)
endforeach()

# Programs and stand-ins beside the client.
foreach(PROGRAM devserver content)
    file(GLOB_RECURSE SOURCES CONFIGURE_DEPENDS ${PROGRAM}/*.cpp)
    list(FILTER SOURCES EXCLUDE REGEX "/main\\.cpp$")
    if(SOURCES)
        add_library(${PROGRAM}_parts STATIC ${SOURCES})
        use_common(${PROGRAM}_parts)
        join_folders(${PROGRAM}_parts)
        if(PROGRAM STREQUAL content)
            set(TIER Core)
            target_link_libraries(${PROGRAM}_parts PUBLIC Up_To_Core mp3lame)
        else()
            set(TIER Screens)
            target_link_libraries(${PROGRAM}_parts PUBLIC Qt6::HttpServer Up_To_Screens content_parts) # reads tables, too
        endif()
    endif()
    if(EXISTS ${CMAKE_SOURCE_DIR}/${PROGRAM}/main.cpp)
        add_executable(${PROGRAM}_tool ${PROGRAM}/main.cpp)
        use_common(${PROGRAM}_tool)
        target_link_libraries(${PROGRAM}_tool PRIVATE ${PROGRAM}_parts)
        stand_on(${TIER} ${PROGRAM}_tool)
    endif()
endforeach()

# What the game server answers: devserver/features/Mail.cpp holds `void AnswersMail(GameAnswers&)`, and so on.
file(GLOB ANSWERS CONFIGURE_DEPENDS devserver/features/*.cpp)
set(DECLARED "")
set(CALLED "")
foreach(SOURCE ${ANSWERS})
    get_filename_component(NAME ${SOURCE} NAME_WE)
    string(APPEND DECLARED "void Answers${NAME}(GameAnswers&);\n")
    string(APPEND CALLED "    Answers${NAME}(*this);\n")
endforeach()
file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/AllAnswers.cpp @ONLY
    CONTENT "#include \"devserver/game/GameAnswers.h\"\n\n@DECLARED@\nvoid GameAnswers::AddFeatures() {\n@CALLED@}\n")
target_sources(devserver_parts PRIVATE ${CMAKE_BINARY_DIR}/AllAnswers.cpp)

if(EXISTS ${CMAKE_SOURCE_DIR}/src/main.cpp)
    add_executable(game src/main.cpp)
    use_common(game)
    stand_on(Screens game)
endif()

# Plays the game by a list of steps, and walks through all of it: ./look.
file(GLOB WALK CONFIGURE_DEPENDS walk/*.cpp)
add_executable(look EXCLUDE_FROM_ALL ${WALK})
use_common(look)
target_link_libraries(look PRIVATE devserver_parts)
stand_on(Screens look)

# One test program for each folder of tests/, one run for each *Test.cpp: a file's suites are named like the file.
# Loading a program takes longer than most suites, so whoever runs all of them takes the runs labelled `all` instead:
# each has its share of a program's tests.
enable_testing()
file(GLOB TEST_SUPPORT CONFIGURE_DEPENDS tests/*.cpp)
add_library(TestSupport STATIC ${TEST_SUPPORT})
use_common(TestSupport)
# Without a tier of its own: the first list of features that the linker meets is the one that counts.
target_link_libraries(TestSupport PUBLIC GTest::gmock GTest::gtest)
target_include_directories(TestSupport PUBLIC tests)
target_compile_options(TestSupport INTERFACE -include ${CMAKE_SOURCE_DIR}/tests/Printing.h
    $<$<BOOL:${UNITY}>:-Wno-subobject-linkage>) # joined, all that is in an unnamed namespace looks included
file(GLOB TEST_FOLDERS CONFIGURE_DEPENDS LIST_DIRECTORIES true tests/*)
foreach(FOLDER ${TEST_FOLDERS})
    if(NOT IS_DIRECTORY ${FOLDER})
        continue()
    endif()
    get_filename_component(NAME ${FOLDER} NAME)
    file(GLOB_RECURSE SOURCES CONFIGURE_DEPENDS ${FOLDER}/*.cpp)
    if(NOT SOURCES)
        continue()
    endif()
    set(TESTS ${SOURCES})
    add_executable(test_${NAME} EXCLUDE_FROM_ALL ${SOURCES})
    use_common(test_${NAME})
    join_folders(test_${NAME})
    if(NAME IN_LIST TIER_Platform)
        set(TIER Platform)
    elseif(NAME IN_LIST TIER_Core)
        set(TIER Core)
    else()
        set(TIER Screens)
    endif()
    target_link_libraries(test_${NAME} PRIVATE TestSupport)
    stand_on(${TIER} test_${NAME})
    foreach(PROGRAM devserver content)
        if(TIER STREQUAL Screens AND TARGET ${PROGRAM}_parts)
            target_link_libraries(test_${NAME} PRIVATE ${PROGRAM}_parts)
        endif()
    endforeach()
    list(FILTER TESTS INCLUDE REGEX "Test\\.cpp$") # the others help them
    foreach(SOURCE ${TESTS})
        get_filename_component(TEST ${SOURCE} NAME_WE)
        string(REGEX REPLACE "Test$" "" SUITE ${TEST})
        add_test(NAME ${NAME}.${TEST} COMMAND test_${NAME} --gtest_brief=1
            --gtest_filter=${SUITE}.*:${SUITE}Test.*:*/${SUITE}.*:*/${SUITE}Test.*
            WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
        set_tests_properties(${NAME}.${TEST} PROPERTIES TIMEOUT 300)
    endforeach()
    list(LENGTH TESTS COUNT)
    math(EXPR LAST "(${COUNT} - 1) / 8")
    math(EXPR SHARES "${LAST} + 1")
    foreach(SHARE RANGE ${LAST})
        add_test(NAME ${NAME}-${SHARE} COMMAND test_${NAME} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
        set_tests_properties(${NAME}-${SHARE} PROPERTIES TIMEOUT 300 LABELS all
            ENVIRONMENT "GTEST_TOTAL_SHARDS=${SHARES};GTEST_SHARD_INDEX=${SHARE}")
    endforeach()
endforeach()

file(GLOB BENCHES CONFIGURE_DEPENDS bench/*.cpp)
foreach(SOURCE ${BENCHES})
    get_filename_component(NAME ${SOURCE} NAME_WE)
    add_executable(bench_${NAME} EXCLUDE_FROM_ALL ${SOURCE})
    use_common(bench_${NAME})
    target_link_libraries(bench_${NAME} PRIVATE benchmark::benchmark benchmark::benchmark_main)
    stand_on(Screens bench_${NAME})
endforeach()
target_sources(bench_Town PRIVATE walk/StepPlayer.cpp walk/Walk.cpp) # it plays the game
target_link_libraries(bench_Town PRIVATE devserver_parts)
