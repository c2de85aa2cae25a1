// What can go wrong in a story script. Inside a command these are logged and the script goes on.
#pragma once
#include "Libraries/Orrel/Utils/Exceptions.h"

struct ScriptEngineException : OrrelException {
  using OrrelException::OrrelException;
};
struct ScriptResourceException : OrrelException {
  using OrrelException::OrrelException;
};
struct ScriptVariableException : OrrelException {
  using OrrelException::OrrelException;
};

// Messages that many commands share.
namespace ScriptError {
inline constexpr const char* NO_NAME = "nameが指定されていません。";
inline constexpr const char* NO_METHOD = "methodパラメータが指定されていません。";
inline constexpr const char* NO_LABEL = "ジャンプ先が指定されていません。";
inline constexpr const char* WRONG_METHOD = "methodパラメータが正しくありません。";
inline constexpr const char* NO_OR_WRONG_METHOD = "methodが指定されていないか無効です。";
inline constexpr const char* WRONG_PARAMETER = "パラメータが正しくありません。";
inline constexpr const char* MISSING_PARAMETER = "パラメータが不足しています。";
}  // namespace ScriptError
