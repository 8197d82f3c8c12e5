# Shared by ./check, ./play and content/: installs what the build needs, and configures it.
packages=(qt6-base-dev qt6-svg-dev qtkeychain-qt6-dev libsdl2-mixer-dev nlohmann-json3-dev zlib1g-dev libssl-dev
    qt6-httpserver-dev qt6-websockets-dev libgl1-mesa-dev g++ cmake ninja-build ccache lld
    libmp3lame-dev libgtest-dev libgmock-dev libbenchmark-dev fonts-dejavu-core fonts-wqy-microhei fonts-cabin fonts-reggae)

mkdir -p build
if command -v apt-get > /dev/null; then
    installed=$(dpkg-query -W -f '${Package} ${Status}\n' "${packages[@]}" 2>/dev/null | sed -n 's/ install ok installed$//p' || true)
    mapfile -t missing < <(printf '%s\n' "${packages[@]}" | grep -vxF "$installed")
else
    missing=()
    compgen -G 'build/*/build.ninja' > /dev/null ||
        echo "There is no apt-get here. What the build needs, by its names in Debian 12: ${packages[*]}" >&2
fi
if [ ${#missing[@]} -gt 0 ]; then
    install="apt-get install -y --no-install-recommends ${missing[*]}"
    as_root=()
    if [ "$(id -u)" -ne 0 ]; then
        if ! command -v sudo > /dev/null; then
            echo "These packages are missing. Install them as root: $install" >&2
            exit 1
        fi
        as_root=(sudo)
        [ -t 0 ] || as_root+=(-n) # nobody is there to type a password
    fi
    echo "Installing${as_root:+ with sudo}: ${missing[*]}"
    if ! "${as_root[@]}" sh -c "{ apt-get update -q && DEBIAN_FRONTEND=noninteractive $install; } 2>&1" > build/install.log; then
        tail -n 20 build/install.log >&2
        echo "The packages could not be installed. By hand, as root: $install" >&2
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
mkdir -p -m 700 "$XDG_RUNTIME_DIR"
