#include "Scripts/Common/Window/DescriptionWindows.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(InteriorDescriptionWindow)
COMPONENT(MusicDescriptionWindow)
COMPONENT(UnitsCanEquipWindow)
FIELDS_IN(InteriorDescriptionWindow, VantorWindow, _textHeaderName, _rootInteriorIcon, _textAmount, _textSize,
          _textStatus, _textRoute)
FIELDS_IN(MusicDescriptionWindow, VantorWindow, _textName, _rootMusicIcon, _textSubTitle, _textDescription,
          _textRoute)
FIELDS_IN(UnitsCanEquipWindow, VantorWindow, _createRoot, _notExistIndicator)

static void ShowIcon(Ptr<SceneObject> root, GiftData::GiftType type, int id, float scale) {
  GiftIcon::Create(root)->Init({type, id, 0}, scale);
}

void InteriorDescriptionWindow::Init(int interiorId) {
  ShowIcon(_rootInteriorIcon, GiftData::GiftType::INTERIOR, interiorId, .728f);
  auto owned = UserData::Inst().USER_HOTEL_INTERIOR.Find(&UserHotelInterior::interior_id, interiorId);
  _textAmount->text = Format("{0:#,0}", owned ? owned->amount : 0);
  if (auto* interior = MasterData::Inst().MASTER_HOTEL_INTERIOR.Find(interiorId)) {
    _textHeaderName->text = interior->name;
    _textSize->text = Format("{0}×{1}", interior->size_x, interior->size_y);
    _textRoute->text = interior->description;
  }
  auto* bonus = MasterData::Inst().MASTER_HOTEL_INTERIOR_BONUS_LIST.Find(interiorId);
  _textStatus->text = bonus ? bonus->description : "インテリア効果はありません";
}

void MusicDescriptionWindow::Init(int musicId) {
  ShowIcon(_rootMusicIcon, GiftData::GiftType::MUSIC, musicId, 1);
  auto* music = MasterData::Inst().MASTER_MUSIC_LIST.Find(&MstMusic::music_id, musicId);
  if (!music) {
    Log::Write(LogType::ERROR, Format("Music ID {0} not found in MASTER_MUSIC_LIST.", musicId));
    return;
  }
  _textName->text = music->title;
  _textSubTitle->text = music->sub_title;
  std::string detail = music->detail;
  for (size_t i; (i = detail.find("\\n")) != detail.npos;) detail.replace(i, 2, "\n");
  _textDescription->text = detail + "\n作詞：" + music->lyricist + "\n作曲：" + music->composer;
  _textRoute->text = music->route;
}

void UnitsCanEquipWindow::Init(const std::vector<std::shared_ptr<UserUnit>>& userUnits) {
  for (auto& unit : userUnits)
    GiftIcon::Create(_createRoot)
        ->Init({GiftData::GiftType::UNIT, unit->unit_id, 1, unit->rank, unit->level}, 1);
  _notExistIndicator->SetActive(userUnits.empty());
}
