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

  missing=$(for package in $wanted; do
    dpkg-query -W -f '${db:Status-Status}' $package 2>/dev/null | grep -qx installed || echo $package
  done | xargs)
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

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# Builds a project, unless no source has changed since the last time: even then the compiler would take seconds to say so.
build() {
  local stamp="$top/app/bin/.built-${1//\//-}" log sources
  sources=$(cd "$top" && find . \( -name bin -o -name obj -o -name '.?*' -o -path ./content -o -path ./built \) -prune -o -type f -printf '%p %s %T@\n' | sort | cksum)
  [ "$(cat "$stamp" 2>/dev/null)" = "$sources" ] && return
  echo "building"
  log=$(mktemp)
  if ! dotnet build "$top/$1" -c Release --nologo -v q -tl:off -p:PackContent=false >"$log" 2>&1; then
    grep -E 'error|warn' "$log" | sort -u || cat "$log"
    exit 1
  fi
  rm "$log"
  echo "$sources" >"$stamp"
}

# Makes the content that the game reads. It tells itself what it is doing.
pack() {
  dotnet "$top/tools/pack/bin/Release/net10.0/pack.dll" || exit 1
}
