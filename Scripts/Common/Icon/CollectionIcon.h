// Base of the square icons of all that players collect: a picture on a plate and in a frame of its rank's
// colours, and the marks that lists put on it. All of it is drawn at one size and scaled as a whole.
// Their templates are put together from icon.template.
#pragma once
#include "Scripts/Common/Icon/CommonIconWithPartUI.h"
#include "Scripts/Common/Icon/IconSize.h"
#include "Scripts/Common/UI/RichTextOffset.h"

class CollectionIcon : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr float SIZE = 176;
  using Action = std::function<void()>;

  Engine::Ptr<Engine::Element> RectTrf() const { return Get<Engine::Element>(); }
  Engine::Ptr<Engine::Button> Btn() const { return _button; }
  Engine::Ptr<Engine::Image> ImageIcon() const { return _imageIcon; }
  Engine::Ptr<CommonIconWithPartUI> CommonPart() const { return _commonPart; }
  void SetScale(float scale);
  float Scale() const { return _body->scale.x; }
  void SetButtonEnabled(bool isEnabled) { _button->SetEnabled(isEnabled); }
  void SetOnClickEvent(Action onClick) { _onClick = std::move(onClick); }
  void ShowGrayoutView(bool isShow) { _commonPart->ShowGrayoutView(isShow); }
  void SetSelectIndicatorActive(bool isShow) { _commonPart->ShowSelectedView(isShow); }
  void SetBadgeActive(bool isShow) { _commonPart->ShowBadgeView(isShow); }
  void SetFrameImageFromRank(int index) { SetFrameAndPlate(index, index); }  // one without a picture is clear

 protected:
  void OnCreate() override;
  void SetFrameAndPlate(int frameIndex, int plateIndex);
  void SetPicture(Engine::Picture sprite);    // in place of one that still loads
  void Fit(Engine::Ptr<Engine::Label> text);  // small icons have larger letters, long texts narrower ones

  Engine::Ptr<Engine::Element> _body;
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::Image> _imageIcon, _imgRankFrame, _imgRankPlate;
  Engine::Ptr<CommonIconWithPartUI> _commonPart;
  Action _onClick;
};

// A new icon below `parent`: a copy of the template that the title has loaded.
Engine::Ptr<Engine::SceneObject> NewIcon(std::string_view name,
                                         const Engine::Ptr<Engine::SceneObject>& parent);
template <class Icon>
Engine::Ptr<Icon> CreateIcon(Engine::Ptr<Engine::SceneObject> parent, float scale) {
  auto icon = NewIcon(Engine::TypeName<Icon>(), parent)->template Get<Icon>();
  icon->SetScale(scale);
  return icon;
}
