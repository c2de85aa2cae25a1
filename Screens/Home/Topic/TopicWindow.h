// The topics that the player has not read, one page each. Once all have been seen they count as read.
#pragma once
#include "Screens/Home/Topic/TopicPagesWindow.h"
#include "Scripts/Common/MasterData/MstTopic.h"

class SceneParameters;

class TopicWindow : public TopicPagesWindow {
 public:
  HAS_FIELDS
  static Showing<bool> Create(std::vector<MstTopic> topics);  // whether he has left the home screen
  static int GetContentId(const std::string& sceneName, const SceneParameters& parameters);
  Engine::Task<> Init(std::vector<MstTopic> topics);

 protected:
  void OnPageSet(int index) override;
  void OnBackgroundPressed() override {
    if (HasDisplayedAll()) Close();
  }

 private:
  void FollowLink(const MstTopic& topic);
  void SendReadTopic() const;

  Engine::Ptr<Engine::Button> _btnTransContent;
  Engine::Ptr<Engine::Label> _txtTransContent;
  Engine::Ptr<Engine::SceneObject> _objReadOn;  // says when the window can be closed
  std::vector<MstTopic> _mstTopicList;
  bool _isLoadTemplate = false;  // whether an early close reports the topics seen so far
  bool _isChangedTransitionScene = false;
};
