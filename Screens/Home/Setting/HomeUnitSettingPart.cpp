/*
 * Draws one card entirely from two values, `_unitId` and `_isLock`. `UpdateUnitId` and `SetLock`
 * change them and then call `Show`, which sets colours, texts and visible parts anew, so no part
 * of an earlier state is left over. The illustration is the exception: it is requested separately,
 * and only for a real unit.
 */
#include "Screens/Home/Setting/HomeUnitSettingPart.h"

#include "Screens/Home/UserHomeSetting.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Window/AskYesNo.h"

using namespace Engine;

FIELDS_IN(HomeUnitSettingPart, Component, _bgImage, _unitVisualView, _subImages, _textName,
          _switchUnitIllustButton, _lockObjButton, _randomUIObj, _noneShowObj)

namespace {
struct CardColors {
  Color bg, sub;
};
constexpr CardColors OFF_COLORS{{235, 235, 250}, {230, 230, 245}},
    RANDOM_COLORS{{215, 205, 225}, {205, 185, 220}};
// Ordered by `camp_id`, which starts at 1; inserting or moving an entry shifts the colours of the
// labels after it.
constexpr CardColors CAMP_COLORS[]{{{255, 215, 220}, {255, 195, 195}}, {{255, 130, 165}, {250, 90, 140}},
                                   {{255, 230, 200}, {255, 210, 150}}, {{215, 255, 255}, {190, 240, 255}},
                                   {{255, 250, 220}, {235, 230, 175}}, {{190, 185, 220}, {170, 170, 220}},
                                   {{210, 210, 220}, {190, 195, 210}}};

CardColors ColorsOf(const MstUnit* unit, bool isRandom) {
  // The range check guards the index: with seven entries, `camp_id` 2 reads entry 1, while 0 or 8
  // falls through to the plain colours below.
  if (unit && unit->camp_id >= 1 && unit->camp_id <= int(std::size(CAMP_COLORS)))
    return CAMP_COLORS[unit->camp_id - 1];
  return isRandom ? RANDOM_COLORS : OFF_COLORS;
}
void TellOfLock() {
  AskYesNo({.Title = "アイドル配置人数制限",
            .Message = "現在のパフォーマンス設定では\n"
                       "これ以上ホームアイドルを設定できません\n\n"
                       "パフォーマンス設定を変更したい場合は\n"
                       "ホーム画面の左上のプロフィール設定から\n"
                       "「システム＞グラフィック」を選択してください",
            .UseResultNoButton = false});
}
}  // namespace

void HomeUnitSettingPart::UpdateUnitId(int unitId) {
  // Leaving early keeps the id at 0, which `SetLock` gave it, so `UnitIds` never reports an idol
  // on a locked card.
  if (_isLock) return;
  _unitId = unitId;
  Show();
  // The values for anybody and nobody are not above zero and have no illustration; `Show` has
  // already hidden the view if no unit was found.
  if (unitId > 0) Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_unitVisualView, unitId, token());
}
void HomeUnitSettingPart::SetLock(bool isLock) {
  _isLock = isLock;
  // The id is cleared before `Show` so that the card is drawn empty. Unlocking does not touch the
  // id, so a card that was locked opens as an empty one.
  if (isLock) _unitId = 0;
  _lockObjButton->OnlyOnClick(this, TellOfLock);
  Show();
}
void HomeUnitSettingPart::Show() {
  // Null for an empty or random place, which then hides the name, the picture and the sub-images.
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(_unitId);
  const bool isRandom = _unitId == ConstHomeSetting::RANDOM_UNIT_ID;
  const auto colors = ColorsOf(unit, isRandom);
  _bgImage->color = colors.bg;
  for (auto& image : _subImages) {
    image->color = colors.sub;
    image->object()->SetActive(unit != nullptr);
  }
  _textName->text = unit ? unit->name : "";
  _unitVisualView->object()->SetActive(unit != nullptr);
  _randomUIObj->SetActive(isRandom);
  // Id 0 has two looks: unlocked it shows the empty sign, locked it shows only the lock.
  _noneShowObj->SetActive(_unitId == 0 && !_isLock);
  _lockObjButton->object()->SetActive(_isLock);
}
