// The library's way to the log.
#pragma once
#include <source_location>

#include "Engine/Core/Errors.h"
#include "Engine/Data/Format.h"

// Levels differ only in the type given to Write. The colour helpers all write plain LOG messages:
// the colour is markup within the text, not a level.
struct LogUtil {
  static void Log(const std::string& message) { Engine::Log::Write(Engine::LogType::LOG, message); }
  static void LogWarning(const std::string& message) {
    Engine::Log::Write(Engine::LogType::WARNING, message);
  }
  static void LogError(const std::string& message) { Engine::Log::Write(Engine::LogType::ERROR, message); }
  template <class... A>
  static void LogFormat(std::string_view format, const A&... args) {
    Log(Engine::Format(format, args...));
  }
  // The message goes in as an argument, not as part of the format, so braces in it are not taken
  // for placeholders.
  static void Log_color(const std::string& message, const std::string& color) {
    LogFormat("<color={0}>{1}</color>", color, message);
  }
  static void Log_green(const std::string& message) { Log_color(message, "#00ff00"); }
  // The default argument is evaluated where the call stands, so it names the caller's function,
  // file and line. A wrapper around this must pass its own `from` along, or the wrapper is named
  // instead.
  static void LogEx(const std::string& log, uint8_t r, uint8_t g, uint8_t b,
                    std::source_location from = std::source_location::current()) {
    // Packs the colour into six hex digits: 255, 128, 0 gives FF8000, and the padding keeps 0, 0,
    // 255 as 0000FF.
    LogFormat("<color=#{0}>{1}</color> - {2}() at {3}({4})", Engine::Format("{0:X6}", r << 16 | g << 8 | b),
              log, std::string(from.function_name()), std::string(from.file_name()), int(from.line()));
  }

  // Only a developer's build records these.
  static std::string AutoSnapLog(std::string_view /*tag*/, bool /*dump*/ = false) { return {}; }
  template <class T>
  static std::string PrintObject(const T& /*target*/, std::string_view /*tag*/ = {}, bool /*dump*/ = false) {
    return {};
  }
  static void TailLog(std::string_view /*message*/, std::string_view /*logFileName*/ = {}) {}
  static void RotateTailLog() {}
};
