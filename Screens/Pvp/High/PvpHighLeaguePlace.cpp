#include "Screens/Pvp/High/PvpHighLeaguePlace.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

FIELDS_IN(PvpHighLeaguePlace, Component, _imgLeagueRank, _txtRank, _txtNoneEntry)

void PvpHighLeaguePlace::Show(int leagueRank, int rank, const char* unit) {
  const bool isRanked = rank >= 1;
  _txtNoneEntry->SetActive(!isRanked);
  _txtRank->text = isRanked ? std::to_string(rank) + unit : "";
  _imgLeagueRank->object()->SetActive(isRanked);
  if (isRanked)
    ImageAttach::Load(_imgLeagueRank, ImageAttach::Hide::COLOR, Format("Pvp/pvp_league_{0}.png", leagueRank));
}
