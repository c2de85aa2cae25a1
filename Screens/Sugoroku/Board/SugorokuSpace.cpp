#include "Screens/Sugoroku/Board/SugorokuSpace.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using enum Sugoroku::SpaceType;

FIELDS_IN(SugorokuSpace, Component, _spriteList, _imageSpace, _imageObject, _imageAnnex, _imageShadow,
          _imageBreak, _rootCollision, _button, _rootStart, _rootGuests, _rootBroken, _rootBreaker,
          _rootLevel, _iconBreaker, _textBreaker, _textLevel)

class SugorokuExplosion : public Component {};  // nothing but its template
COMPONENT(SugorokuExplosion)

namespace {
constexpr auto SpriteBreakBom = "Screen/Sugoroku/Texture/fanmeet_icon_bomb01.png",
               SpriteBreakFlag = "Screen/Sugoroku/Texture/fanmeet_icon_flag01.png",
               EffectExplosion = "Effect/eff_ui_sugoroku/eff_sugoroku_explosion_01.template";
REGISTER TemplateAddress(EffectExplosion, "SugorokuExplosion");

// How a picture stands on its space.
struct Stance {
  float scale, y;
  std::optional<float> yOnBigSpace;  // where it has one, it is twice as large there
  bool hasShadow;
};
constexpr Stance BUILDING{1, 46.8f, 90, false}, HUT{.75f, 75, 115, false}, GATE{1.5f, 124, {}, false},
    TOKEN{.64f, 64, {}, true};

struct Look {
  Sugoroku::SpaceType first, last;
  const char* address;
  Stance stance;
};
constexpr Look NO_LOOK{NORMAL, NORMAL, "", BUILDING};
constexpr Look DictionaryAsset[] = {
    {EXP, EXP, "Icon/item/item_2050002.png", TOKEN},
    {GEM, GEM, "Icon/item/item_1010001.png", TOKEN},
    {GOLD, GOLD, "Icon/item/item_2050001.png", TOKEN},
    {REROLL, REROLL, "Screen/Sugoroku/Texture/fanmeet_icon_again01.png", TOKEN},
    {ASSISTANT, ASSISTANT, "Screen/Sugoroku/Texture/fanmeet_icon_forward06.png", TOKEN},
    {SURPRISE, SURPRISE, "Screen/Sugoroku/Texture/fanmeet_icon_change01.png", TOKEN},
    {GATHER, GATHER, "Screen/Sugoroku/Texture/fanmeet_icon_magnet01.png", TOKEN},
    {OTHER_MAP, OTHER_MAP, "Screen/Dungeon/Gimmick/Sprite/gimmick_map_warp2_out.png", GATE},
    {OTHER_MAP_REVENGE, OTHER_MAP_REVENGE, "Screen/Dungeon/Gimmick/Sprite/gimmick_map_warp1_out.png", GATE},
    {WAITING_ROOM, WAITING_ROOM, "Screen/Dungeon/Gimmick/Sprite/gimmick_map_switch_03.png", HUT},
    {RANDOM_1, RANDOM_4, "Screen/CommonVignette/vignette_map_000.png", BUILDING},
    {MERCH_1, MERCH_3, "Screen/CommonVignette/vignette_map_008.png", BUILDING},
    {PRESENT_BOX_1, PRESENT_BOX_3, "Screen/CommonVignette/vignette_present_01.png", BUILDING},
    {MINI_LIVE_1, MINI_LIVE_3, "Screen/CommonVignette/vignette_map_003.png", BUILDING},
    {QUIZ_1, QUIZ_3, "Screen/CommonVignette/vignette_map_011.png", BUILDING}};

const Look& LookOf(Sugoroku::SpaceType type) {
  for (auto& look : DictionaryAsset)
    if (type >= look.first && type <= look.last) return look;
  return NO_LOOK;
}
Color TintOf(bool isBroken) { return isBroken ? Color{128, 128, 128} : Palette::WHITE; }
}  // namespace

std::string SugorokuSpace::IconAddress(SpaceType type) { return LookOf(type).address; }
bool SugorokuSpace::HasSimpleGetEffect() const {
  return _spaceType == NORMAL || _spaceType == EXP || _spaceType == GEM || _spaceType == GOLD;
}

void SugorokuSpace::Init(SugorokuData::Shared data, Vector2 place, bool isBig) {
  _data = std::move(data);
  _place = Get<Element>()->position = place;
  _isBigSize = isBig;
  if (!isBig) return;
  _rootCollision->scale = {2, 2};
  _imageSpace->element()->size = _imageSpace->element()->size * 2;
}
void SugorokuSpace::SetHaveBeen(bool haveBeen) {
  _imageSpace->address = _spriteList.at((haveBeen ? 1 : 0) + (_isBigSize ? 2 : 0));
}

// ---------------------------------------------------------------- what stands on it
void SugorokuSpace::SetSprite(SpaceType type) {
  _spaceType = type;
  _rootStart->SetActive(type == START);
  LoadImage();
  PlaceImage();
  ShowLevel();

  auto* record = _data->FindFirstSpace(type);
  const bool isBroken = record && record->IsBroken();
  _rootBreaker->SetActive(false);
  if (isBroken) ShowBreaker(*record);

  auto* facility = _data->FindSpaceType(type);
  const UserSugoroku& player = _data->UserSugoroku;
  if (!player.IsOnOtherUserMap() || !player.is_revenge_other || !facility || !facility->IsBreakable())
    ImageAttach::Clear(_imageBreak, ImageAttach::Hide::OBJECT);
  else if (!isBroken)
    LoadBreakableSimbol(facility->breakable).Forget();
}
void SugorokuSpace::LoadImage() {
  const bool holdsGems = _spaceType == EXP && _data->UserSugoroku.IsSurprised();
  const std::string address = IconAddress(holdsGems ? GEM : _spaceType);
  _imageObject->color = TintOf(_data->IsBroken(_spaceType));
  if (std::exchange(_iconAddress, address) != address)
    ImageAttach::Load(_imageObject, ImageAttach::Hide::COMPONENT, address);
}
void SugorokuSpace::PlaceImage() {
  const Stance& stance = LookOf(_spaceType).stance;
  const bool isDoubled = _isBigSize && stance.yOnBigSpace;
  const float scale = isDoubled ? 2 * stance.scale : stance.scale;
  _imageObject->element()->scale = _imageShadow->element()->scale = {scale, scale};
  _imageObject->element()->position = {0, isDoubled ? *stance.yOnBigSpace : stance.y};
  _imageShadow->object()->SetActive(stance.hasShadow);
}
void SugorokuSpace::ShowLevel() {
  auto* record = _data->FindSpaceLevel(_spaceType);
  const bool hasLevel = record && !_iconAddress.empty();
  _rootLevel->SetActive(hasLevel);
  _imageAnnex->object()->SetActive(hasLevel && record->level > 1);
  if (!hasLevel) return;
  _textLevel->text = Format("Lv{0}", record->level);
  _imageAnnex->address = Format("Screen/Sugoroku/Texture/fanmeet_annex_{0}.png", record->level);
  _imageAnnex->element()->scale = _isBigSize ? Vector2{1, 1} : Vector2{.5f, .5f};
}
Task<> SugorokuSpace::PlayLanding() {
  constexpr Vector2 DIP{0, -6.75f};
  SetHaveBeen(true);
  Get<Element>()->position = _place + DIP;
  co_await Seconds(.08, Clock::UNSCALED, token());
  Get<Element>()->position = _place;
}

// ---------------------------------------------------------------- pranks
void SugorokuSpace::SetBroken(bool isBroken) {
  _rootBroken->SetActive(isBroken);
  _imageObject->color = TintOf(isBroken);
  if (!isBroken || _iconAddress.empty()) _rootBreaker->SetActive(false);
}
void SugorokuSpace::ShowBreaker(const UserSugorokuMap& broken) {
  SetBroken(true);
  if (broken.break_user_name.empty()) return;
  _rootBreaker->SetActive(true);
  _textBreaker->text = broken.break_user_name;
  _iconBreaker->Init(broken.break_favorite_unit_id, broken.break_favorite_frame_id);
}
Task<> SugorokuSpace::LoadBreakableSimbol(int breakType) {
  _imageBreak->element()->position = _imageObject->element()->position;
  _imageBreak->element()->scale = {1, 1};
  _imageBreak->color = Palette::WHITE;
  return ImageAttach::LoadAsync(_imageBreak, ImageAttach::Hide::OBJECT,
                                breakType == Sugoroku::BreakTypeSteal ? SpriteBreakFlag : SpriteBreakBom);
}
Task<> SugorokuSpace::PlayBreakAnim() {
  auto* facility = _data->FindSpaceType(_spaceType);
  if (!facility || !facility->IsBreakable()) co_return;
  const int breakType = facility->breakable;
  SetBroken(false);  // not before it has happened
  co_await LoadBreakableSimbol(breakType).With(token());
  if (breakType == Sugoroku::BreakTypeBomb) co_return co_await Explode();

  auto flag = _imageBreak->element();
  co_await Animate(this, flag->position, Vector2{0, _isBigSize ? 290.f : 145.f}, .5f,
                   [flag](Vector2 position) { flag->position = position; })
      .SetEase(Ease::IN_OUT_CUBIC)
      .With(token());
  SetBroken(true);
}
Task<> SugorokuSpace::Explode() {
  co_await AnimatePart(this, 1, [this](float part) {
    _imageBreak->color = Between(Palette::WHITE, Color{255, 0, 0}, part);
    _imageBreak->element()->scale = Between(Vector2{1, 1}, Vector2{1.5f, 1.5f}, part);
  }).With(token());
  auto burst = Templates::Create<Element>(EffectExplosion, object());
  burst->position = _imageObject->element()->position;
  SoundManager::Inst()->PlaySE(SoundData::SE::SE_SUGOROKU_EXPLOSION);
  ImageAttach::Clear(_imageBreak, ImageAttach::Hide::OBJECT);
  co_await Seconds(1, token());
  SetBroken(true);
  co_await Seconds(1, token());
  burst->object()->Destroy();
}
