// One reward of the qualifying: what it asks, how far the player is, and the button that receives it.
#pragma once
#include "Screens/Pvp/Extra/PvpExtraRecords.h"

class PvpExtraQualifyRewardParts : public Engine::Component {
 public:
  HAS_FIELDS
  void InitDaily(const UserPvpExtraDailyReward& reward, const UserPvpExtra& record,
                 Engine::Action<> onReceive);
  void InitSeason(const UserPvpExtraSeasonReward& reward, const MstPvpExtraRank& rank,
                  const UserPvpExtra& record, Engine::Action<> onReceive);

 private:
  void ShowProgress(int count, int countMax);
  void ShowButton(bool isReceivable, bool isReceived, Engine::Action<> onReceive);

  Engine::Ptr<Engine::Label> _title, _textCount, _textCountMax, _textReceive;
  Engine::Ptr<Engine::Image> _gauge, _imageRank;
  Engine::Ptr<Engine::SceneObject> _firstItemRoot, _secondItemRoot;
  Engine::Ptr<Engine::Button> _buttonReceive;
  float _iconScale = 1;
};
