#include "Scripts/Const/FadeHandler.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"

using namespace Engine;
using Type = FadeHandler::FadeImageTransitionType;

struct TipsFadeRow {
  Type type;
  ScreenName from, to;
};
static constexpr TipsFadeRow TIPS_FADE_SCENE_LIST[] = {
    {Type::NEXT, ScreenName::Invalid, ScreenName::UserRanking},
    {Type::NEXT, ScreenName::Invalid, ScreenName::Dungeon},
    {Type::NEXT, ScreenName::Invalid, ScreenName::GiftPack},
    {Type::NEXT, ScreenName::Invalid, ScreenName::Labyrinth},
    {Type::NEXT, ScreenName::Invalid, ScreenName::Tower},
    {Type::NEXT, ScreenName::Invalid, ScreenName::Galge},
    {Type::NEXT, ScreenName::Invalid, ScreenName::Guild},
    {Type::NEXT, ScreenName::Invalid, ScreenName::Sugoroku},
    {Type::NEXT, ScreenName::Invalid, ScreenName::Legion},
    {Type::NEXT, ScreenName::Invalid, ScreenName::Hotel},
    {Type::NEXT, ScreenName::Invalid, ScreenName::EventTop}};

bool FadeHandler::IsShowTipsFade(ScreenName nowScreen, ScreenName nextScreen) {
  return std::ranges::any_of(TIPS_FADE_SCENE_LIST, [&](auto& row) {
    return row.type == Type::NEXT
               ? row.to == nextScreen
               : row.from == nowScreen && (row.type == Type::CURRENT || row.to == nextScreen);
  });
}
Task<FadeController::FadeImageType> FadeHandler::SetupFadeImage(ScreenName next, int mode, Token cancel) {
  auto changer = ScreenChanger::Current();
  if (int id = changer ? changer->GetPeekSceneId() : -1; mode == TRANTION_TYPE_BACK_TO_STACKS && id >= 0)
    next = ScreenName(id);
  auto type = IsShowTipsFade(ScreenFlows::Current(), next) ? FadeController::FadeImageType::NORMAL
                                                           : FadeController::FadeImageType::SCREEN_SHOT;
  co_await Common::Inst()->Fade->SetupFadeImageType(type, cancel);
  co_return type;
}
Task<> FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName next, int mode, Token cancel) {
  auto type = co_await SetupFadeImage(next, mode, cancel);
  co_await Common::Inst()->Fade->Out(0.1f, true, type == FadeController::FadeImageType::NORMAL);
}
