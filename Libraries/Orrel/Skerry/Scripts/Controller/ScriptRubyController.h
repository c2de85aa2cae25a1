// Keeps the readings of the present message, and turns a text into rich text that draws them.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptAnnotations.h"

class ScriptRubyController : public Engine::Component {
 public:
  using Rubies = std::vector<ScriptRuby>;
  const ScriptRuby& AddRuby(std::string text, std::string ruby, int textPos) {
    return _rubyInfoList.emplace_back(textPos, std::move(text), std::move(ruby));
  }
  const Rubies& RubyList() const { return _rubyInfoList; }
  void Clear() { _rubyInfoList.clear(); }

  // A reading shows once its word is there whole.
  std::string ReplaceWithRuby(const std::string& serif) const {
    return ReplaceWithRuby(serif, _rubyInfoList);
  }
  static std::string ReplaceWithRuby(const std::string& serif, Rubies rubies);
  static std::string ReplaceRichTextRuby(const std::string& text, const std::string& ruby);

 private:
  Rubies _rubyInfoList;
};
