# Read by play, check and bench: installs what this machine lacks, or names the one command that does.

if ! command -v dotnet >/dev/null; then
  echo "The .NET SDK 10 is missing. How to install it: https://dot.net/download" >&2
  exit 1
fi

if command -v apt-get >/dev/null; then
  # Drawing, the window, sound and the game's lettering.
  wanted="libegl1 libgl1 libgl1-mesa-dri
    libx11-6 libxext6 libxcursor1 libxfixes3 libxi6 libxrandr2 libxss1 libxkbcommon0
    libpulse0
    fonts-noto-cjk fonts-dejavu-core"
  # .NET sorts and formats texts with ICU, whose package bears its version in its name.
  ldconfig -p | grep -q libicuuc || wanted="$wanted libicu-dev"

  installed=" $(dpkg-query -W -f '${db:Status-Status}:${Package} ' $wanted 2>/dev/null) "
  missing=$(for package in $wanted; do [[ $installed == *" installed:$package "* ]] || echo $package; done | xargs)
  if [ -n "$missing" ]; then
    install="apt-get install -y --no-install-recommends $missing"
    if [ "$(id -u)" = 0 ]; then as_root=""
    elif sudo -n true 2>/dev/null; then as_root="sudo"
    else
      echo "Some packages are missing. Please run this once, then start again:" >&2
      echo "  sudo apt-get update && sudo $install" >&2
      exit 1
    fi
    echo "installing $missing"
    log=$(mktemp)
    if ! { $as_root apt-get update && DEBIAN_FRONTEND=noninteractive $as_root $install; } >"$log" 2>&1; then
      tail -n 5 "$log" >&2
      echo "The packages could not be installed. Please run this, then start again:" >&2
      echo "  sudo apt-get update && sudo $install" >&2
      exit 1
    fi
    rm "$log"
  fi
fi

# The memory of large pictures goes back to the system as soon as they are gone. What a frame takes and gives back stays: without a
# graphics card it would be asked for anew several times in each frame, which takes longer than to draw it.
export MALLOC_MMAP_THRESHOLD_=131072 MALLOC_TRIM_THRESHOLD_=67108864
# English, whatever the machine speaks: ./check reads what the tests say at their end.
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_CLI_UI_LANGUAGE=en

# Names, sizes and times of all source files but the content's; or, with "content", of those too.
sources() {
  local skipped=(-path ./content -o)
  [ "$1" = content ] && skipped=()
  (cd "$top" && find . \( "${skipped[@]}" -path ./tests/walks -o -name '*.md' -o -path ./built -o -path ./shots \
    -o -name bin -o -name obj -o -name '.?*' \) -prune -o -type f -printf '%p %s %T@\n' | sort | cksum)
}

# build PROJECT [OPTION …]: builds it, unless no source has changed since the last time. Even then the compiler would take seconds to say so.
build() {
  local stamp="$top/app/bin/.built-${1//\//-}" now log
  now=$(sources)
  grep -qsxF "$now" "$stamp" "$top/app/bin/.built-game.slnx" && return # the solution holds every project
  [ -e "$top/app/bin" ] && echo "building" || echo "building: this takes a minute or two, once"
  log=$(mktemp)
  if ! dotnet build "$top/$1" "${@:2}" -c Release --nologo -v q -tl:off -p:PackContent=false >"$log" 2>&1; then
    grep -E 'error|warn' "$log" | sort -u || cat "$log"
    exit 1
  fi
  rm "$log"
  mkdir -p "$top/app/bin" && echo "$now" >"$stamp"
}

# Makes the content that the game reads, if any source has changed. It tells itself what it is doing.
pack() {
  local stamp="$top/built/.packed"
  [ "$(cat "$stamp" 2>/dev/null)" = "$(sources content)" ] && return
  dotnet "$top/tools/pack/bin/Release/net10.0/pack.dll" || exit 1
  sources content >"$stamp" # only now: drawing adds pictures to the sources
}
