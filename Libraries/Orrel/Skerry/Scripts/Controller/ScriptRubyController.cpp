#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptRubyController.h"

using namespace Engine;

// The pen goes back over the word and spreads the reading evenly above it.
std::string ScriptRubyController::ReplaceRichTextRuby(const std::string& text, const std::string& ruby) {
  constexpr float FONT_SIZE_RATIO = 20.f / 36, RUBY_V_OFFSET = .9f;
  constexpr int RUBY_SIZE_PERCENT = 55;
  if (ruby.empty()) return {};
  const float cell = float(LengthOf(text)) / float(LengthOf(ruby)) / FONT_SIZE_RATIO;
  return Format("<space=-{0}em>", LengthOf(text)) +
         Format("<voffset={3}em><size={1}%><mspace={2}em>{0}</mspace></size></voffset>", ruby,
                RUBY_SIZE_PERCENT, cell, RUBY_V_OFFSET);
}

std::string ScriptRubyController::ReplaceWithRuby(const std::string& serif, Rubies rubies) {
  std::ranges::stable_sort(rubies, {}, &ScriptRuby::TextPos);
  const int length = LengthOf(serif);
  std::string text;
  int cut = 0;
  for (auto& ruby : rubies) {
    if (ruby.TextPos > length || cut == length) break;
    text += Cut(serif, cut, ruby.TextPos - cut) + ReplaceRichTextRuby(ruby.Name, ruby.Ruby);
    cut = ruby.TextPos;
  }
  return cut == 0 ? serif : text + Cut(serif, cut);
}
