// The messages of the open room. Only those in sight have views; each is measured once, when it comes.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Talk/Script/TalkMessageData.h"

class TalkMessageItem;

class TalkMessageList : public Engine::Component {
 public:
  HAS_FIELDS
  const std::vector<TalkMessageData>& Messages() const { return _messages; }
  void Clear();
  void Add(TalkMessageData message);
  void ReplaceLast(TalkMessageData message);
  void InsertAtTop(std::vector<TalkMessageData> messages);  // what was on top stays in sight
  void ScrollToBottom();

  Engine::Event<> OnPulledToTop;  // by the player, who has let go or turned the wheel

 protected:
  void OnCreate() override;
  void OnLateUpdate() override;

 private:
  float HeightOf(const TalkMessageData& message);

  Engine::Ptr<Engine::RowList> _rows;
  Engine::Ptr<TalkMessageItem> _gauge;  // unseen
  std::vector<TalkMessageData> _messages;
  std::vector<float> _heights;
  bool _wasDragged = false, _seeksBottom = false;
};
