#include "Screens/Sugoroku/Window/SugorokuMapLevelDetailWindow.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(SugorokuMapLevelDetailWindow)
FIELDS_IN(SugorokuMapLevelDetailWindow, VantorWindow, _templateMapLevelDetailParts)

void SugorokuMapLevelDetailIcon::Init(const MstSugorokuMapLevelDetail& detail) {
  for (int status = 1; auto& mark : _statusMarks) mark->SetActive(status++ == detail.status);
  ImageAttach::Load(_imageSpaceIcon, ImageAttach::Hide::COLOR, detail.image_key);
  _textTitle->text = detail.title;
  _button->OnlyOnClick(this, [detail] { Tell(detail.title, detail.detail); });
}

void SugorokuMapLevelDetailParts::Init(int level, int userLevel, int64_t exp,
                                       const MstSugorokuMapLevelStatus* status) {
  const bool knowsExp = exp >= 0 && status;
  const bool isReleased = knowsExp ? exp >= status->exp : userLevel >= level;
  _textLevel->text = std::to_string(level);
  _rootReleased->SetActive(isReleased);
  _rootEXP->SetActive(knowsExp && !isReleased);
  if (!knowsExp) return;
  _textEXP->text = std::to_string(exp);
  _textEXPMax->text = std::to_string(status->exp);
}
void SugorokuMapLevelDetailParts::Add(const MstSugorokuMapLevelDetail& detail) {
  CopyView(_templateIcon)->Init(detail);
}

void SugorokuMapLevelDetailWindow::Create(int userSugorokuLevel, int64_t exp, SugorokuData::Shared data,
                                          Details details) {
  ShowWindow<SugorokuMapLevelDetailWindow>(userSugorokuLevel, exp, *data, details);
}
void SugorokuMapLevelDetailWindow::Init(int userSugorokuLevel, int64_t exp, const SugorokuData& data,
                                        const Details& details) {
  std::map<int, Ptr<SugorokuMapLevelDetailParts>> rows;
  for (auto& detail : details) {
    auto& row = rows[detail.level];
    if (!row) {
      row = CopyView(_templateMapLevelDetailParts);
      row->Init(detail.level, userSugorokuLevel, exp, data.FindMapLevel(detail.level));
    }
    row->Add(detail);
  }
}
