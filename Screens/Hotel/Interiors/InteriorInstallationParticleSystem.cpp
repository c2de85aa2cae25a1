/*
 * Throws a single burst of sparks around a placed interior, scaled to its size, and removes the
 * effect's object once the particles are gone.
 */
#include "Screens/Hotel/Interiors/InteriorInstallationParticleSystem.h"

#include "Screens/Hotel/Rooms/HotelIsometry.h"

using namespace Engine;

void InteriorInstallationParticleSystem::Show(Ptr<SceneObject> parent, int cells) {
  constexpr int LARGEST = 7;
  // Nine cells count as seven, which gives 8 + 6 * 7 = 50 sparks in a box 11.2 cells wide; one
  // cell gives 14.
  const int size = std::min(cells, LARGEST);
  auto effect = HotelIsometry::NewObject("Installation", parent);
  auto particles = effect->Add<ParticleSystem>();
  particles->sortingOrder = HotelIsometry::EFFECT;
  particles->picture = LoadPicture("Screen/Hotel/Textures/hotel_spark.png");
  auto& settings = particles->settings;
  settings.looping = false;
  settings.duration = .1f;
  // With no steady rate the sparks come from the burst alone.
  settings.rateOverTime = 0;
  settings.burst = 8 + 6 * size;
  settings.box = Vector3{HotelIsometry::CELL_X, HotelIsometry::CELL_Y, 0} * (1.6f * float(size));
  settings.spread = .4f;
  settings.startLifetime = {.5f, .9f};
  settings.startSpeed = {.6f, 1.8f};
  settings.startSizeX = {.18f, .42f};
  settings.colorOverLifetime.enabled = true;
  settings.colorOverLifetime.color.mode = ParticleGradient::GRADIENT;
  settings.colorOverLifetime.color.gradientMax.keys = {{.5f, {}}, {1, {1, 1, 1, 0}}};
  particles->Play();
  effect->Add<InteriorInstallationParticleSystem>()->_particles = particles;
}
void InteriorInstallationParticleSystem::OnUpdate() {
  // This relies on looping being off, since a looping system would stay alive.
  if (!_particles->IsAlive()) object()->Destroy();
}
