#include "Screens/TheaterRoom/EpisodeTrustDetailWindow.h"

#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserCharacter.h"

using namespace Engine;

COMPONENT(EpisodeTrustDetailWindow)
FIELDS_IN(EpisodeTrustDetailWindow, VantorWindow, _detailItemTemplate)

void TrustContentDetailItem::SetContentDetailUI(const MstEpisodeTrustContent& content, bool isOpen) {
  _textLevel->text = std::to_string(content.trust_level);
  _textDetail->text = content.detail;
  _objGrayout->SetActive(!isOpen);
}

void EpisodeTrustDetailWindow::Init(const Table<MstEpisodeTrustContent>& contentList,
                                    const UserCharacter& userChara) {
  std::vector<MstEpisodeTrustContent> contents(contentList.begin(), contentList.end());
  std::ranges::stable_sort(contents, {}, &MstEpisodeTrustContent::trust_level);
  for (auto& content : contents)
    if (content.trust_level > 0)
      CopyView(_detailItemTemplate)
          ->SetContentDetailUI(content, userChara.trust_level >= content.trust_level);
}
