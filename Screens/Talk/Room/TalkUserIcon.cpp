/*
 * Fills a copied icon with either a character from the master data or the player from the user
 * data. Each method switches on only its own picture.
 */
#include "Screens/Talk/Room/TalkUserIcon.h"

#include "Libraries/Orrel/Utils/ConstMap.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

FIELDS_IN(TalkUserIcon, Component, _imgUnitIcon, _objUserIcon, _txtName)

// Characters whom another unit than their default one stands for.
static constexpr auto OVERRIDE_UNIT_IDS = MakeMap<int, int>({{801, 801001}});

void TalkUserIcon::CreateUnitIcon(int characterId) {
  auto* character = MasterData::Inst().MstCharacterDict.Find(characterId);
  // An unknown id leaves the icon as it was copied, without name or picture of its own.
  if (!character) return;
  _txtName->text = character->short_name;
  _imgUnitIcon->object()->SetActive(true);
  // 0 means that there is no override: 801 gives 801001, any other character its default unit.
  const int other = OVERRIDE_UNIT_IDS.GetOrDefault(characterId);
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitIcon(_imgUnitIcon,
                                                         other ? other : character->default_unit_id, token());
}
void TalkUserIcon::CreateUserIcon() {
  _txtName->text = UserData::Inst().USER_STATUS->name;
  _objUserIcon->SetActive(true);
}
