// The library's way to the log.
#pragma once
#include "Engine/Core/Errors.h"
#include "Engine/Data/Format.h"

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
  static void Log_color(const std::string& message, const std::string& color) {
    LogFormat("<color={0}>{1}</color>", color, message);
  }
  static void Log_green(const std::string& message) { Log_color(message, "#00ff00"); }
};
