# Installs missing packages and prepares the folder build/. ./run and ./test source this file, then call build() for what they need.
set -euo pipefail

missing=()
while read -r package; do
    dpkg -s "$package" >/dev/null 2>&1 || missing+=("$package")
done < scripts/packages.txt
if [ ${#missing[@]} -gt 0 ]; then
    as_root=; [ "$(id -u)" = 0 ] || as_root=sudo
    $as_root apt-get update -q
    $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -q --no-install-recommends "${missing[@]}"
fi

# Two builds at the same moment would write the same files: the second waits here until the first has ended.
exec 5< scripts
flock -n 5 || { echo "Waiting for another build in this folder to end."; flock 5; }

# build/ only works at the path where it was made, so it is made anew in a checkout that was moved or copied.
place=$(sed -n 's/^CMAKE_CACHEFILE_DIR:INTERNAL=//p' build/CMakeCache.txt 2>/dev/null || true)
[ -f build/build.ninja ] && [ "$place" -ef build ] || cmake --fresh -S . -B build -G Ninja

# Builds the named targets, or everything.
build() {
    cmake --build build ${1:+--target "$@"}
    exec 5<&-
}
