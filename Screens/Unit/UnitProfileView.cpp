#include "Screens/Unit/UnitProfileView.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

FIELDS_IN(UnitProfileView, Component, _textMainName, _textDressName, _textRank, _camp, _equipType, _job,
          _role)

void UnitProfileView::Trait::Show(const Picture& picture, const std::string& name) const {
  icon->sprite = picture;
  icon->object()->SetActive(bool(picture));
  icon->object()->parent()->SetActive(!name.empty());
  text->text = name;
}
template <class T>
static std::string NameOf(const Table<T>& table, int id) {
  auto* row = table.Find(id);
  return row ? row->name : "";
}
void UnitProfileView::SetUnitInfo(const MstUnit& unit) {
  auto& cache = *Common::Inst()->AssetCache;
  auto& data = MasterData::Inst();
  _camp.Show(cache.Camp.GetSpriteCircle(unit.camp_id), NameOf(data.MASTER_CAMP_LIST, unit.camp_id));
  _equipType.Show(cache.EquipType.GetSprite(unit.equip_type),
                  NameOf(data.MASTER_UNIT_EQUIP_TYPE_DICT, unit.equip_type));
  _job.Show(cache.Job.GetSprite(unit.job), NameOf(data.MASTER_UNIT_JOB_DICT, unit.job));
  _role.Show(cache.Role.GetSprite(AppConstData::Unit::Role(unit.main_role)),
             NameOf(data.MASTER_UNIT_MAIN_ROLE_DICT, unit.main_role));
  _textMainName->text = unit.name;
  _textDressName->text = Format("【{0}】", unit.dress_name);
}
void UnitProfileView::ShowRank(int rank) {
  using namespace AppConstData::Unit;
  const bool isStar = rank >= int(Rank::MYTH);
  _textRank->text = RankTextDict.GetOrDefault(Rank(rank), "");
  _textRank->color = isStar ? Color{255, 240, 150} : Palette::WHITE;
  _textRank->outlineColor =
      isStar ? Color{230, 60, 140} : RankColorDict.GetOrDefault(Rank(rank), Palette::DEEP);
}

Ptr<UnitProfileView> UnitProfileView::Build(Ptr<SceneObject> parent) {
  auto card = Make::Line("Profile", parent, Direction::COLUMN, 4, {30, 18, 26, 20});
  card->object()->Add<Image>()->look = Make::ChipLook(255);
  card->object()->Get<Image>()->look.radius = 30;
  auto view = card->object()->Add<UnitProfileView>();
  auto top = Make::Line("Top", card->object(), Direction::ROW, 16);
  view->_textDressName = Make::Text("DressName", top->object(), "",
                                    {.size = 26, .weight = Weight::BOLD, .color = Palette::PINK});
  view->_textDressName->element()->grow = 1;
  view->_textRank = Make::Text("Rank", top->object(), "",
                               {.size = 46,
                                .weight = Weight::EXTRA,
                                .color = Palette::WHITE,
                                .align = Align::RIGHT,
                                .lineSpacing = 1.1f,
                                .outline = 6});
  view->_textMainName =
      Make::Text("MainName", card->object(), "",
                 {.size = 52, .weight = Weight::EXTRA, .color = Palette::DEEP, .lineSpacing = 1.2f});
  auto traits = Make::Line("Traits", card->object(), Direction::ROW, 8, {0, 8, 0, 0});
  auto trait = [&](const char* name) {
    auto chip = Make::Line(name, traits->object(), Direction::ROW, 5, {10, 4, 12, 4});
    chip->object()->Add<Image>()->look = BoxStyle::Flat({240, 234, 247}, 25);
    Trait t;
    t.icon = Make::Box("Icon", chip->object(), BoxStyle::Flat({}), {38, 38});
    t.icon->preserveAspect = true;
    t.text =
        Make::Text("Text", chip->object(), "", {.size = 21, .weight = Weight::BOLD, .color = Palette::DEEP});
    return t;
  };
  view->_camp = trait("Camp");
  view->_equipType = trait("EquipType");
  view->_job = trait("Job");
  view->_role = trait("Role");
  return view;
}
