// The facts about a character, on plates in the colours of her label.
#pragma once
#include "Engine/Engine.h"

struct MstCharacter;

struct CharacterEpisodeProfilePanel {
  FIELDS(_imgBg, _textValue)
  void Init(std::string background, std::string value) const;

  Engine::Ptr<Engine::Image> _imgBg;
  Engine::Ptr<Engine::Label> _textValue;
};

class CharacterEpisodeProfileView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* PANEL_LIST_BG_PATH = "Screen/TheaterRoom/theater_idol_sheet_{0:D2}.png";
  void Init(const MstCharacter& character);

 private:
  CharacterEpisodeProfilePanel _panelCamp, _panelBirthday, _panelHeight, _panelLike, _panelDislike,
      _panelWord;
  Engine::Ptr<Engine::Image> _imageLogo;
  Engine::Ptr<Engine::SceneObject> _rootCompany;
};
