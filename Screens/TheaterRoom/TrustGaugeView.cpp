#include "Screens/TheaterRoom/TrustGaugeView.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEpisodeTrust.h"
#include "Scripts/Common/UserData/UserCharacter.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

COMPONENT(TrustGaugeView)
FIELDS_IN(TrustGaugeView, Component, _imgGaugeArray, _colorOn, _colorOff)

void TrustGaugeView::SetGauge(const UserCharacter* character, const MstEpisodeTrustLevel* next) {
  if (!character || !next || character->trust_level == 0) return SetAll(false);
  if (!next->IsVaild()) return SetAll(true);
  Fill(character->trust_point - next->trust_point + MAX_GAUGE);
}
int TrustGaugeView::ShowCharacter(int characterId) {
  auto character = UserData::Inst().USER_CHARACTER_LIST.Find(characterId);
  const int level = character ? character->trust_level : 0;
  const MstEpisodeTrustLevel none;  // at the highest level the gauge is full
  auto* next = MasterData::Inst().MASTER_EPISODE_TRUST_LEVEL_LIST.Find(level + 1);
  SetGauge(character.get(), next ? next : &none);
  return level;
}
void TrustGaugeView::Fill(int count) {
  for (auto& segment : _imgGaugeArray) segment->color = count-- > 0 ? _colorOn : _colorOff;
}
