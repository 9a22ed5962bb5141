# What the scripts need of the machine. On Debian as root it is installed; elsewhere one line says what is missing.

need_dotnet() {
    command -v dotnet >/dev/null || { echo "Missing: the .NET 10 SDK. Get it from https://dotnet.microsoft.com/download" >&2; exit 1; }
}

# need_packages WHAT PROBE PACKAGE...: PROBE is a command that succeeds when nothing is missing.
need_packages() {
    local what=$1 probe=$2
    shift 2
    eval "$probe" >/dev/null 2>&1 && return
    if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
        echo "Installing $what ..." >&2
        { apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -o DPkg::Lock::Timeout=120 -y -qq --no-install-recommends "$@"; } >/dev/null 2>&1 && return
    fi
    echo "Missing: $what. On Debian or Ubuntu: sudo apt-get install $*" >&2
    exit 1
}

has_window_libraries() {
    local known name
    known=$(PATH="$PATH:/sbin:/usr/sbin" ldconfig -p) || return 0 # Other systems find their libraries in other ways.
    for name in GL X11 Xext Xcursor Xi Xrandr Xfixes Xss xkbcommon; do
        [[ $known == *"lib$name.so."* ]] || return 1
    done
}

need_window_libraries() {
    [ "$(uname)" = Linux ] || return 0
    # Where these are missing, that for sound (libpulse0) is, too.
    need_packages "the OpenGL and X11 libraries" has_window_libraries \
        libgl1 libgl1-mesa-dri libx11-6 libxext6 libxcursor1 libxi6 libxrandr2 libxfixes3 libxss1 libxkbcommon0 libpulse0
}

need_virtual_screen() {
    need_packages "a virtual screen (Xvfb)" "command -v xvfb-run && command -v Xvfb && command -v xauth" xvfb xauth
}
