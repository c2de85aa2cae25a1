// Base of the square icons of all that players collect: a picture on a plate and in a frame of its rank's
// colours, and the marks that lists put on it. All of it is drawn at one size and scaled as a whole.
#pragma once
#include "Scripts/Common/Icon/CommonIconWithPartUI.h"
#include "Scripts/Common/UI/RichTextOffset.h"

class CollectionIcon : public Engine::Component, public Engine::SelfBuilt {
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
  void Build(const std::string&) override;

 protected:
  // What a kind of icon has besides. It lies between the frame and the common marks.
  virtual void BuildMarks() {}
  void OnCreate() override;
  void SetFrameAndPlate(int frameIndex, int plateIndex);
  void SetPicture(Engine::Picture sprite);    // in place of one that still loads
  void Fit(Engine::Ptr<Engine::Label> text);  // small icons have larger letters, long texts narrower ones

  enum class Corner { TOP_LEFT, TOP_RIGHT, BOTTOM_LEFT, BOTTOM_RIGHT };
  Engine::Ptr<Engine::Image> AddImage(const char* name, float inset = 0);  // clear
  Engine::Ptr<Engine::Image> AddMark(const char* name, Corner corner, float size, bool isShown = false);
  Engine::Ptr<Engine::Image> AddSign(const char* name, Corner corner, const char* symbol, Engine::Color top,
                                     Engine::Color bottom);  // a round one; hidden
  Engine::Ptr<Engine::Label> AddAmount(const char* name);
  std::vector<Engine::Ptr<Engine::Image>> AddPips(const char* name, int count, bool isFilled);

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
