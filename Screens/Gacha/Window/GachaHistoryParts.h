// One row of the history: the heading of a draw, one of its rewards, or the room between two draws.
#pragma once
#include "Engine/Engine.h"

class GiftIcon;
struct UserGachaHistory;

class GachaHistoryParts : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int VIEW_TYPE_SPACE = 0, VIEW_TYPE_GACHA_NAME = 1, VIEW_TYPE_HISTORY = 2;
  void Init(const UserGachaHistory& history, int viewType, int historyIndexGacha);

 private:
  void ShowReward(const UserGachaHistory& history);

  Engine::Ptr<Engine::SceneObject> _rootGachaName, _rootHistory, _imageHistoryBG;
  Engine::Ptr<Engine::Label> _textGachaName, _textTime, _textDressName, _textUnitName, _textAmount;
  Engine::Ptr<GiftIcon> _giftIcon;
};
