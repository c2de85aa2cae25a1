#include "Screens/Hotel/Hud/HotelCapture.h"

#include "Engine/Ui/Interface.h"

using namespace Engine;

Task<Picture> HotelCapture::Capture(Ptr<Camera> renderCam, float quality) {
  co_await EndOfFrame(renderCam->token());
  const Picture shot(int(quality * Interface::WIDTH), int(quality * Interface::HEIGHT));
  const Picture screen = std::exchange(renderCam->targetTexture, shot);
  renderCam->Render();
  renderCam->targetTexture = screen;
  co_return shot;
}
Picture HotelCapture::ScaleTexture(const Picture& source) {
  Picture scaled(SCALED_WIDTH, SCALED_HEIGHT);
  Lay(scaled, source, {0, 0, SCALED_WIDTH, SCALED_HEIGHT});
  return scaled;
}
