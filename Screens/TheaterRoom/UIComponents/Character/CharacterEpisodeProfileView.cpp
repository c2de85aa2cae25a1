#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeProfileView.h"

#include "Screens/TheaterRoom/UIComponents/Character/CampPictures.h"
#include "Scripts/Common/MasterData/MstCharacter.h"

using namespace Engine;

FIELDS_IN(CharacterEpisodeProfileView, Component, _panelCamp, _panelBirthday, _panelHeight, _panelLike,
          _panelDislike, _panelWord, _imageLogo, _rootCompany)

void CharacterEpisodeProfilePanel::Init(std::string background, std::string value) const {
  _textValue->text = std::move(value);
  ImageAttach::Load(_imgBg, ImageAttach::Hide::COLOR, std::move(background));
}

void CharacterEpisodeProfileView::Init(const MstCharacter& character) {
  const int camp = character.camp_id;
  const std::string sheet = Format(PANEL_LIST_BG_PATH, camp);
  const std::string narrow = sheet + Format("[theater_idol_img_list{0:D2}]", camp),
                    wide = sheet + Format("[theater_idol_img_listb_{0:D2}]", camp);
  _panelCamp.Init(narrow, MstCamp::GetCampName(camp));
  _panelBirthday.Init(narrow, character.GetBirthDayStr());
  _panelHeight.Init(narrow, character.height + "cm");
  _panelLike.Init(wide, character.like);
  _panelDislike.Init(wide, character.dislike);
  _panelWord.Init(wide, character.word);
  CampPictures::ShowLogo(_imageLogo, _rootCompany, camp);
}
