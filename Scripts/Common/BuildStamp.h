// What the build says about itself.
#pragma once

struct BuildStamp {
  static constexpr const char* COMMIT_HASH = "";
  static constexpr int DEFAULT_SERVER = 1;
};
