/*
 * Keeps one skin per category and dresses a figure in all of them at once.
 */
#include "Scripts/Common/SDCharacter/SDSkinSet.h"

#include "Engine/Data/Text.h"

using namespace Engine;

void SDSkinSet::Set(const std::string& category, const std::string& skin) {
  for (auto& [name, worn] : _nowSkinNames)
    if (name == category) {
      // Replaced in place, so the category keeps its position in the order.
      worn = skin;
      return;
    }
  _nowSkinNames.emplace_back(category, skin);
}
void SDSkinSet::Apply(FigureView& skeleton) const {
  if (!skeleton.figure) return;
  auto known = skeleton.figure->model->Skins();
  std::vector<std::string> worn;
  // An unknown skin is logged and left out; the others are still worn.
  for (auto& [category, skin] : _nowSkinNames)
    if (std::ranges::find(known, skin) != known.end())
      worn.push_back(skin);
    else
      Log::Write(LogType::ERROR, "スキン:" + skin + "が存在しません。");
  skeleton.figure->Wear(worn);
}
