// The presents that the reward score can be exchanged for. With enough of it the player chooses one.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"

class SugorokuRewardScoreItem : public Engine::Component {
 public:
  FIELDS(_rootItemIcon, _textName, _buttonCheck, _imageCheck)
  void Init(int itemID, int64_t amount, bool enableCheckBox, Engine::Action<> onSelect);
  void ShowCheck(bool isChecked) { _imageCheck->SetActive(isChecked); }
  int ItemID() const { return _itemID; }

 private:
  Engine::Ptr<Engine::SceneObject> _rootItemIcon, _imageCheck;
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<Engine::Button> _buttonCheck;
  int _itemID = 0;
};

class SugorokuRewardScoreWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Offer = std::vector<SugorokuRewardScoreData>;
  static Engine::Task<int> Create(Offer offer, bool canChoose, Engine::Token flow);  // the item; 0 for none
  void Init(const Offer& offer, bool canChoose);

 private:
  void Select(int itemID);

  Engine::Ptr<Engine::Label> _textMessage;
  Engine::Ptr<SugorokuRewardScoreItem> _templateRewardScoreItem;
  Engine::Ptr<Engine::Button> _buttonSelect;
  std::vector<Engine::Ptr<SugorokuRewardScoreItem>> _rewardItemList;
  int _selectedItemID = 0;
  bool _isConfirmed = false;
};
