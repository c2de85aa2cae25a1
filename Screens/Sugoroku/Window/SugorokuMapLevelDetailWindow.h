// Level by level, what a map gains.
#pragma once
#include "Screens/Sugoroku/SugorokuData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class SugorokuMapLevelDetailIcon : public Engine::Component {
 public:
  FIELDS(_statusMarks, _imageSpaceIcon, _textTitle, _button)
  void Init(const MstSugorokuMapLevelDetail& detail);

 private:
  std::vector<Engine::Ptr<Engine::SceneObject>> _statusMarks;
  Engine::Ptr<Engine::Image> _imageSpaceIcon;
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::Button> _button;
};

class SugorokuMapLevelDetailParts : public Engine::Component {
 public:
  FIELDS(_templateIcon, _textLevel, _rootReleased, _rootEXP, _textEXP, _textEXPMax)
  void Init(int level, int userLevel, int64_t exp, const MstSugorokuMapLevelStatus* status);
  void Add(const MstSugorokuMapLevelDetail& detail);

 private:
  Engine::Ptr<SugorokuMapLevelDetailIcon> _templateIcon;
  Engine::Ptr<Engine::Label> _textLevel, _textEXP, _textEXPMax;
  Engine::Ptr<Engine::SceneObject> _rootReleased, _rootEXP;
};

class SugorokuMapLevelDetailWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Details = std::vector<MstSugorokuMapLevelDetail>;
  // A negative `exp` is not known: the map is another player's.
  static void Create(int userSugorokuLevel, int64_t exp, SugorokuData::Shared data, Details details);
  void Init(int userSugorokuLevel, int64_t exp, const SugorokuData& data, const Details& details);

 private:
  Engine::Ptr<SugorokuMapLevelDetailParts> _templateMapLevelDetailParts;
};
