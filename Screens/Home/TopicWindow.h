// The topics that the player has not read, one page each. It can be closed once all have been seen.
#pragma once
#include "Scripts/Common/MasterData/MstTopic.h"
#include "Scripts/Common/Window/VantorWindow.h"

class TopicWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnClosed = std::function<void(bool isChangedTransitionScene)>;
  static void Create(std::vector<MstTopic> topics, OnClosed onClose);
  static void Build(Engine::Ptr<Engine::SceneObject> root);

 private:
  void InitWindow(std::vector<MstTopic> topics);
  void SetPageEvent(int index);
  bool HasDisplayedAllTopic() const { return _readTopicIDList.size() >= _mstTopicList.size(); }
  void GoToLink(const MstTopic& topic);

  Engine::Ptr<Engine::Image> _imageTopic;
  Engine::Ptr<Engine::Label> _textTerm, _txtPagerCount;
  Engine::Ptr<Engine::Button> _btnLeft, _btnRight, _btnTransContent, _btnClose;
  Engine::Ptr<Engine::Label> _txtTransContent;
  std::vector<MstTopic> _mstTopicList;
  std::vector<int> _readTopicIDList;
  int _nowIndex = 0;
  bool _isChangedTransitionScene = false;
};
