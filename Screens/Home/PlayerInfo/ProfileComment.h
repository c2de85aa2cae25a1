// The words that a player has put on the profile, and the way to change them.
#pragma once
#include "Scripts/Common/Network/APIResult.h"

class ProfileComment : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const APIResult& profile);
  void Edit();

 private:
  void SendComment(std::string comment);
  // Runs on the hub: the comment is stored even when the profile has been closed meanwhile.
  static Engine::Task<> Store(Engine::Ptr<ProfileComment> view, std::string comment, int64_t appID,
                              int64_t textID);

  Engine::Ptr<Engine::Label> _textComment;
  int64_t _commentAppID = 0, _commentTextID = 0;
};
