#include "Scripts/Common/Window/ImageTutorialWindow.h"

#include "Engine/Ui/Input.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(ImageTutorialWindow)
FIELDS_IN(ImageTutorialWindow, VantorWindow, _textTitle, _imageTutorial, _buttonLeft, _buttonRight,
          _rootPager, _originPager, _buttonTo, _pagerColors)

void ImageTutorialWindow::Init(const MstContentTutorial& tutorial) {
  BackKeyAcceptor::SetEnabled(false);
  _beforeWindowCount = Common::Inst()->WindowManager->GetOpenWindowCount(Layer());
  _textTitle->text = tutorial.title;
  _imagePathList = Split(tutorial.image_path, ",");
  _buttonPagerList = {_originPager};
  _rootPager->SetActive(_imagePathList.size() > 1);
  while (_buttonPagerList.size() < _imagePathList.size())
    _buttonPagerList.push_back(_originPager->object()->Clone(_rootPager)->Get<Button>());
  for (int i = 0; i < int(_buttonPagerList.size()); ++i)
    _buttonPagerList[i]->clicked.Add(this, [this, i] { OnChangePage(i); });
  _buttonLeft->clicked.Add(this, [this] { OnChangePage(_currentPage - 1); });
  _buttonRight->clicked.Add(this, [this] { OnChangePage(_currentPage + 1); });
  _buttonTo->clicked.Add(this, [this] { Close(); });
  OnChangePage(0);
}
void ImageTutorialWindow::OnDestroy() { BackKeyAcceptor::SetEnabled(true); }  // however it was closed
void ImageTutorialWindow::OnChangePage(int page) {
  if (page < 0 || page == _currentPage || page >= int(_imagePathList.size())) return;
  _currentPage = page;
  SetPagerSpriteAndPageButton();
  LoadPage(page).Forget();
}
Task<> ImageTutorialWindow::LoadPage(int page) {
  auto picture = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Picture>(_imagePathList[page], token());
  if (page != _currentPage) co_return;  // already turned
  _imageTutorial->sprite = picture;
  _imageTutorial->color = Palette::WHITE;
}
void ImageTutorialWindow::SetPagerSpriteAndPageButton() {
  for (int i = 0; i < int(_buttonPagerList.size()); ++i)
    _buttonPagerList[i]->Get<Image>()->color = _pagerColors.at(i == _currentPage);
  bool isLast = _currentPage == int(_imagePathList.size()) - 1;
  _buttonLeft->object()->SetActive(_currentPage > 0);
  _buttonRight->object()->SetActive(!isLast);
  _buttonTo->object()->SetActive(isLast);
}
void ImageTutorialWindow::OnUpdate() {
  if (_buttonBackground) _buttonBackground->interactable = false;
  constexpr float SWIPE_PIXELS = 20, LONGEST_SECONDS = 1;
  if (Input::Held()) _time += World::current->unscaledDelta;
  if (Input::Down()) {
    _lastTouchPos = Input::position();
    _time = 0;
  } else if (Input::Up() && _time <= LONGEST_SECONDS) {
    float way = Input::position().x - _lastTouchPos.x;
    if (std::abs(way) >= SWIPE_PIXELS) OnChangePage(_currentPage + (way < 0 ? 1 : -1));
  }
  auto windows = Common::Inst()->WindowManager;
  if (int count = windows->GetOpenWindowCount(Layer()); count != _beforeWindowCount) {
    _beforeWindowCount = count;
    windows->ExchangeSortWindow(Layer(), this);
  }
}
