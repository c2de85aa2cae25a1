#include "Scripts/Common/UI/CongratulationsController.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

COMPONENT(CongratulationsController)
FIELDS_IN(CongratulationsController, Component, _stagingType, _titles, _title, _sparks, _fadeTime)

void CongratulationsController::Build(const std::string&) {
  object()->GetOrAdd<Element>()->size = {1100, 200};
  auto sparks = Make::Node("Sparks", object());
  sparks->Fill();
  _sparks = sparks->object()->Add<UIParticle>();
  _sparks->PlayOnAwake = false;
  _sparks->Count = 40;
  _sparks->SparkSize = 54;
  auto title = Make::Node("Title", object());
  title->Fill();
  for (bool isShadow : {true, false}) {
    auto label = Make::Text(isShadow ? "Shadow" : "Text", title->object(), "",
                            {.size = 110,
                             .weight = Weight::EXTRA,
                             .color = isShadow ? Color{160, 20, 90, 120} : Color{255, 244, 170},
                             .align = Align::CENTRE,
                             .outline = isShadow ? 0.f : 8.f,
                             .outlineColor = {236, 48, 120}});
    label->Get<Element>()->Fill();
    if (isShadow) label->Get<Element>()->position = {0, -8};
    _titles.push_back(label);
  }
  _title = title;
}
void CongratulationsController::Play() {
  static constexpr const char* words[] = {"CONGRATULATIONS!", "LEVEL UP!", "RANK UP!"};
  for (auto& label : _titles) label->text = words[int(_stagingType)];
  if (_sparks) _sparks->Play();
  PlayAnimation(_tokenSource.Renew(token())).Forget();
  PlayFadeContent();
}
Task<> CongratulationsController::PlayAnimation(Token token) {
  auto pop = Animate(this, 2.2f, 1.f, 0.5f, [title = _title](float s) {
    if (title) title->scale = {s, s};
  });
  co_await pop.SetEase(Ease::OUT_BACK).With(token);
  co_await Seconds(0.7f, token);
  AnimationEndEvent();
}
void CongratulationsController::PlayFadeContent() {
  _fadeHandle.Kill();
  _fadeHandle = Animate(this, 0.f, 1.f, _fadeTime, [this](float t) { FadeUpdateEvent(t); });
  _fadeHandle.SetEase(Ease::IN_OUT_SINE).OnComplete([this] { FadeEndEvent(); });
}
