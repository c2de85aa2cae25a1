// The partner of a private room: icon, name, and a mark for friends and members of the player's group.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Chat/Data/ChatRoomData.h"

class FavoriteIcon;

class ChatPartnerView : public Engine::Component {
 public:
  HAS_FIELDS
  int64_t UserID() const { return _userId; }
  const std::string& UserName() const { return _textName->text; }

 protected:
  void ShowPartner(const ChatRoomData& room);
  Engine::Ptr<FavoriteIcon> _icon;

 private:
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<Engine::Image> _relationIcon;
  int64_t _userId = 0;
};
