#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineUtil.h"

using namespace Engine;

std::string ScriptEngineUtil::EscapeSpecialString(std::string text, char sep, Words repsFrom, Words repsTo,
                                                  bool removeSep) {
  if (!text.contains(sep)) return text;
  constexpr const char* LITERAL_SEP = "\b";
  const std::string quote(1, sep);
  text = Replace(text, quote + quote, LITERAL_SEP);

  std::string escaped;
  size_t done = 0;
  for (;;) {
    const size_t open = text.find(sep, done);
    const size_t close = open == text.npos ? open : text.find(sep, open + 1);
    if (close == text.npos) break;
    const std::string quoted =
        UnEscapeSpecialString(text.substr(open + 1, close - open - 1), repsFrom, repsTo);
    escaped += text.substr(done, open - done);
    escaped += removeSep ? quoted : quote + quoted + quote;
    done = close + 1;
  }
  return Replace(escaped + text.substr(done), LITERAL_SEP, quote);
}

std::string ScriptEngineUtil::UnEscapeSpecialString(std::string text, Words repsFrom, Words repsTo) {
  for (size_t i = 0; i < repsFrom.size(); ++i) text = Replace(text, repsFrom[i], repsTo[i]);
  return text;
}
