# Shared by ./check, ./play and content/: installs what the build needs, and configures it.
packages=(qt6-base-dev qt6-svg-dev qtkeychain-qt6-dev libsdl2-mixer-dev nlohmann-json3-dev zlib1g-dev libssl-dev
    qt6-httpserver-dev qt6-websockets-dev libgl1-mesa-dev g++ cmake ninja-build ccache lld
    libmp3lame-dev libgtest-dev libgmock-dev libbenchmark-dev fonts-dejavu-core fonts-wqy-microhei fonts-cabin fonts-reggae)

installed=$(dpkg-query -W -f '${Package} ${Status}\n' "${packages[@]}" 2>/dev/null | sed -n 's/ install ok installed$//p' || true)
mapfile -t missing < <(printf '%s\n' "${packages[@]}" | grep -vxF "$installed")
if [ ${#missing[@]} -gt 0 ]; then
    install="apt-get install -y --no-install-recommends ${missing[*]}"
    if [ "$(id -u)" -ne 0 ]; then
        echo "These packages are missing. Install them with: sudo $install" >&2
        exit 1
    fi
    echo "Installing: ${missing[*]}"
    if ! { apt-get update -q && DEBIAN_FRONTEND=noninteractive $install; } > /tmp/client-install.log 2>&1; then
        tail -n 20 /tmp/client-install.log >&2
        echo "The packages could not be installed. By hand: $install" >&2
        exit 1
    fi
fi

configure() { # check
    [ -f "build/$1/build.ninja" ] || cmake -S . -B "build/$1" -G Ninja -DCMAKE_BUILD_TYPE="$1" > /dev/null
}

# The folders compiled as one source each. Those that can't be are built again, source by source.
build_joined() { # release or check, the folder below build/, TARGET...
    local dir=build/$2 log=build/$2.log
    [ -f "$dir/build.ninja" ] || cmake -S . -B "$dir" -G Ninja -DCMAKE_BUILD_TYPE="$1" -DUNITY=ON > /dev/null
    shift 2
    local run=(cmake --build "$dir" -j "${JOBS:-$(nproc)}" --target "$@")
    "${run[@]}" -- -k 0 2>&1 | tee "$log" | { grep --line-buffered '^\[' || true; } && return
    sed -nE 's/^FAILED:.*\/unity_(.*)_cxx\.cxx\.o.*/\1/p' "$log" >> "$dir/apart.txt"
    cmake "$dir" > /dev/null
    "${run[@]}"
}
build_release() { build_joined release release "$@"; } # what people play

export XDG_RUNTIME_DIR=${XDG_RUNTIME_DIR:-$PWD/build/run} # Qt complains without one
mkdir -p build
mkdir -p -m 700 "$XDG_RUNTIME_DIR"
