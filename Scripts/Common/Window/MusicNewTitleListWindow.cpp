#include "Scripts/Common/Window/MusicNewTitleListWindow.h"

#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(MusicNewTitleListWindow)
FIELDS_IN(MusicNewTitleListWindow, VantorWindow, _contentTransform, _musicContent, _buttonOk)

void MusicNewTitleListWindow::Init(const std::vector<MusicNewTitleData>& titles) {
  _buttonOk->OnlyOnClick(this, [this] { Close(); });
  for (auto& title : titles) {
    auto row = _musicContent->Clone(_contentTransform);
    row->SetActive(true);
    row->Find("Title")->Get<Label>()->text = title.title;
    row->Find("SubTitle")->Get<Label>()->text = title.sub_title;
  }
}
