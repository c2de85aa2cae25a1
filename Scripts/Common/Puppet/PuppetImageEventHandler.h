// Turns taps on a puppet image into the parts of the puppets that were hit.
#pragma once
#include "Scripts/Common/Puppet/PuppetImage.h"

class PuppetImageEventHandler {
 public:
  PuppetImageEventHandler() = default;
  PuppetImageEventHandler(const PuppetImageEventHandler&) = delete;
  ~PuppetImageEventHandler() { DisposeUnitTouchEvent(); }
  void Construct(Engine::Ptr<PuppetImage> image) { _image = image; }
  // What is hit is what is seen under the finger.
  void StartTouchUnitImageEvent();       // all areas that were hit of the first puppet
  void StartTouchMultiUnitImageEvent();  // the first body part that was hit, and whose it is
  void DisposeUnitTouchEvent();
  static std::optional<Engine::Ray> RayUnderPointer(PuppetImage& image);  // none beside the image
  std::function<void(std::vector<std::string>)> OnTouchUnitImageEvent;
  std::function<void(std::string, int unitId)> OnTouchMultiUnitImageEvent;

 private:
  using Controller = Engine::Ptr<PuppetController>;
  void Watch(std::vector<Controller> controllers, bool isMulti);
  void Touch(const std::vector<Controller>& controllers, bool isMulti);
  Engine::Ptr<PuppetImage> _image;
  Engine::Running _unitTouchHandle;
};
