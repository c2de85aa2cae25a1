#include "Scripts/Common/AppPermission.h"

#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

void AppPermission::OnCreate() {
  World::current->focusChanged.Add(this, [this](bool focused) {
    if (focused && _isBackground) EndBackground().Forget();
  });
}
Task<> AppPermission::EndBackground() {
  co_await NextFrame(token());
  _isBackground = false;
}
Task<> AppPermission::RequestPermisionForAndroid(std::string permission, std::string label,
                                                 bool onlyRequest) {
  while (!HasPermission(permission)) {
    _isBackground = true;
    if (!onlyRequest) {
      co_await Tell("確認",
                    "このゲームをプレイするには\n「" + label +
                        "」\nの権限・許可が必要です\n\n<size=32>※権限・許可の確認画面が表示されない場合は\n"
                        "Androidの設定よりアプリ情報の\n権限・許可の設定をご確認ください</size>")
          .With(token());
    }
    RequestPermission(permission);
    float waited = 0;
    while (_isBackground && waited < 0.5f) {
      co_await NextFrame(token());
      waited += World::current->delta;
    }
    _isBackground = false;
    if (onlyRequest) co_return;
  }
}
