#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeTrustView.h"

#include "Screens/TheaterRoom/EpisodeTrustDetailWindow.h"
#include "Screens/TheaterRoom/TrustDisplayData.h"
#include "Screens/TheaterRoom/TrustGaugeView.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(CharacterEpisodeTrustView)
FIELDS_IN(CharacterEpisodeTrustView, Component, _statusView, _btnDetailView, _trustGaugeView, _textTrustLevel,
          _textTrustLevelLimit)

void CharacterEpisodeTrustView::Init(const TrustDisplayData& data) {
  int limit = 0;
  for (auto& content : data.MstEpisodeTrustContentList) limit = std::max(limit, content.trust_level);
  _textTrustLevel->text = std::to_string(data.UserCharacter.trust_level);
  _textTrustLevelLimit->text = limit > 0 ? Format("/{0}", limit) : "";
  _trustGaugeView->SetGauge(&data.UserCharacter, &data.MstEpisodeTrustLevelNext);
  _statusView->SetStatusParamItems(data.MstEpisodeTrustBuff.ToStatus());
  _btnDetailView->OnlyOnClick(this, [data] {
    ShowWindow<EpisodeTrustDetailWindow>(data.MstEpisodeTrustContentList, data.UserCharacter);
  });
}
