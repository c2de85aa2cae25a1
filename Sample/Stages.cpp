#include "Sample/Stages.h"

#include "Engine/Data/WordLine.h"
#include "Engine/Device/Files.h"
#include "Engine/Draw/Particles.h"
#include "Engine/Motion/Animator.h"
#include "Engine/Video/VideoPlayer.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/TemplateParts.h"
#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Stage/BattleMonitor.h"
#include "Screens/Battle/Stage/BattleStageDirector.h"
#include "Screens/Battle/Stage/CutIn/ExSkillCutInClip.h"
#include "Screens/Battle/Stage/Fans/LiveFanManager.h"
#include "Screens/Battle/Stage/LiveStageManager.h"
#include "Screens/Battle/Stage/Objects/LiveStageObjMonitor.h"
#include "Screens/Battle/Stage/Objects/LiveStageObjSkeleton.h"
#include "Screens/Battle/Stage/Objects/LiveStageObjSpotLight.h"
#include "Screens/Battle/Stage/StageLightRenderer.h"
#include "Screens/Battle/Stage/StageMovie.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/AssetCatalog/Loader/UnitPuppetLoader.h"

using namespace Engine;
using Template = Ptr<SceneObject>;
using Side = BaseLiveStageObj::ObjGroupID;

static Tint Colour(const std::string& hex) {
  const int v = std::stoi(hex, nullptr, 16);
  return {float(v >> 16 & 255) / 255, float(v >> 8 & 255) / 255, float(v & 255) / 255, 1};
}
static Vector3 Point(const std::string& text) {
  auto n = SplitWords(text, ',');
  n.resize(3);
  return {ToNumber(n[0]), ToNumber(n[1]), ToNumber(n[2])};
}
static float Number(const WordLine& line, const char* name, float otherwise) {
  const std::string text = line.Option(name);
  return text.empty() ? otherwise : ToNumber(text);
}
static Side Mirrored(Side group) {
  const int g = int(group), right = int(Side::RIGHT) | int(Side::RIGHT2), left = right << 2;
  return Side((g & ~(right | left)) | (g & right) << 2 | (g & left) >> 2);
}

static ParticleSettings Particles(const WordLine& line) {
  ParticleSettings s;
  s.startLifetime = Number(line, "life", 3);
  s.duration = s.startLifetime.max;
  s.rateOverTime = Number(line, "rate", 0);
  s.burst = int(Number(line, "burst", 0));
  s.looping = !s.burst;
  s.maxParticles = 1000;
  if (auto box = line.Option("box"); !box.empty()) s.box = Point(box);
  if (auto way = line.Option("way"); !way.empty()) s.direction = Point(way);
  s.startSpeed = ParticleCurve(Number(line, "speed", 0) * .7f, Number(line, "speed", 0) * 1.2f);
  s.spread = Number(line, "spread", 0);
  s.gravityModifier = Number(line, "gravity", 0);
  const float size = Number(line, "size", .2f);
  s.startSizeX = ParticleCurve(size * .7f, size * 1.3f);
  s.spin = Number(line, "spin", 0);
  s.glow = Number(line, "glow", 0);
  if (const float drag = Number(line, "drag", 0); drag > 0) {
    s.limitVelocity.enabled = true;
    s.limitVelocity.limit = 1.2f;
    s.limitVelocity.dampen = drag * .1f;
  }
  s.startColor.mode = ParticleGradient::RANDOM_COLOR;
  auto colors = SplitWords(line.Option("colors"), ',');
  for (size_t i = 0; i < colors.size(); ++i)
    s.startColor.gradientMax.keys.push_back({(float(i) + .5f) / float(colors.size()), Colour(colors[i])});
  // They come softly and go softly.
  s.colorOverLifetime.enabled = true;
  s.colorOverLifetime.color.mode = ParticleGradient::GRADIENT;
  s.colorOverLifetime.color.gradientMax.keys = {{0, {1, 1, 1, 0}}, {.12f, {}}, {.75f, {}}, {1, {1, 1, 1, 0}}};
  return s;
}

template <class T>
static Ptr<T> NewPart(Template parent, const std::string& name, Side group, Vector3 at) {
  auto o = SceneObject::Create(name, parent);
  o->position = at;
  auto part = o->Add<T>();
  part->Name = name;
  part->GroupID = group;
  return part;
}
// A monitor without a film of its own shows those who stand on the stage, in the same order.
struct PartyFilm : Component {
  void OnCreate() override {
    std::string& film = Get<BattleMonitor>()->_videoPath;
    auto battle = BattleManager::Inst();
    if (!battle || FileExists(ProgramFolder() + film)) return;
    auto party = battle->Battle().PlayerBattleUnitList;
    std::ranges::stable_sort(party, {}, [](auto* unit) { return unit->Position.FirstLayout.x; });
    std::string idols;
    for (auto* unit : party)
      if (unit->Status.HasSdUnit()) idols += Format("_{0}", unit->Status.SdUnitId);
    film.insert(film.rfind('.'), idols);
  }
};

class StageBuilder {
 public:
  explicit StageBuilder(int number) : _number(number) {}
  static constexpr const char* CONTENT = "Sample/Content/stage.txt";
  static std::string PictureOf(const WordLine& line, int number) {  // empty for what has none of its own
    constexpr std::string_view FLAT[] = {"sky", "floor", "bg", "monitor", "deco"};
    if (line[0] == "effect" || line[0] == "oneshot") return "stage/" + line[8];
    if (std::ranges::count(FLAT, line[0]) == 0 || line[8] == "-") return "";
    return "stage/" + line[8] + std::to_string(number);
  }
  Template Build(const std::string& name) {
    _root = SceneObject::Create(name, World::current->Templates());
    auto container = _root->Add<LiveStageContainer>();
    container->Name = name;
    container->LiveStage = _root->Add<LiveStageManager>();
    container->LiveEvent = _root->Add<LiveEventManager>();
    container->LiveEvent->LiveStage = container->LiveStage;
    for (auto* side : {&container->LiveStage->PlayerStage, &container->LiveStage->EnemyStage}) {
      const bool isEnemy = side == &container->LiveStage->EnemyStage;
      auto area = SceneObject::Create(isEnemy ? "EnemyTeamArea" : "TeamArea", _root);
      area->position = {0, 0, 30};
      auto skeleton = area->Add<LiveStageObjSkeleton>();
      skeleton->Name = "idols";
      skeleton->GroupID = Side::ALL;
      skeleton->Team = isEnemy ? BaseLiveStageObj::TeamType::ENEMY : BaseLiveStageObj::TeamType::PLAYER;
      side->TeamArea = area;
    }
    _fans = SceneObject::Create("Fans", _root)->Add<LiveFanManager>();
    container->LiveStage->PlayerStage.Fan = _fans;
    EachWordLine(ReadFile(ProgramFolder() + CONTENT), [this](const WordLine& line) { Read(line); });
    return _root;
  }

 private:
  void Read(const WordLine& line) {
    if (int(Number(line, "only", float(_number))) != _number) return;
    Vector3 at{line.Number(3), line.Number(4), line.Number(5)}, step;
    if (auto s = line.Option("step"); !s.empty()) step = Point(s);
    Side group = Side::NONE;
    if (line[2] != "-") group = Side(NamesOf(group).Parse(ToUpper(line[2])));
    for (int i = 0, n = int(Number(line, "times", 1)); i < n; ++i, at = at + step) {
      // One spot light for each place of the team.
      constexpr Side PLACES[] = {Side::RIGHT2, Side::RIGHT, Side::CENTER, Side::LEFT, Side::LEFT2};
      Make(line, line[0] == "spot" ? PLACES[i % 5] : group, at, i, false);
      if (!line.Option("mirror").empty()) Make(line, Mirrored(group), {-at.x, at.y, at.z}, i, true);
    }
  }
  void Make(const WordLine& line, Side group, Vector3 at, int index, bool isMirrored) {
    const std::string &kind = line[0], name = line[1] + (isMirrored ? "Left" : "");
    if (kind == "light") return Beam<LiveStageObjLight>(line, name, group, at, index, isMirrored);
    if (kind == "laser") return Beam<LiveStageObjLaser>(line, name, group, at, index, isMirrored);
    if (kind == "effect") return Effect<LiveStageObjEffect>(line, name, group, at);
    if (kind == "oneshot") return Effect<LiveStageObjOneShot>(line, name, group, at);
    if (kind == "spot") {
      auto light = NewPart<LiveStageObjSpotLight>(_root, name, group, {at.x * .66f, 0, 30});
      light->_focusPosition = light->object()->position;
      auto r = light->object()->Add<StageSpotRenderer>();
      r->sortingOrder = -1;
      r->lamp = at;
      r->radius = line.Number(6);
      light->AddRenderer(r);
      return;
    }
    if (kind == "fans") {
      auto node = SceneObject::Create(name, _fans->object())->Add<StageFanNode>();
      node->object()->position = at;
      _fans->_fanNodeList.push_back(node);
      return;
    }
    if (kind == "cutin") return CutInMonitor(line, at);
    if (kind == "penlights") return Stands(line, at);
    if (kind == "sky") return Flat<LiveStageObjSky>(line, name, group, at, isMirrored);
    if (kind == "floor") return Flat<LiveStageObjFloor>(line, name, group, at, isMirrored);
    if (kind == "bg") return Flat<LiveStageObjBg>(line, name, group, at, isMirrored);
    if (kind == "monitor") return Flat<LiveStageObjMonitor>(line, name, group, at, isMirrored);
    if (kind == "deco") return Flat<LiveStageObjDeco>(line, name, group, at, isMirrored);
    line.Fail("no such kind of stage object");
  }
  template <class T>
  void Flat(const WordLine& line, const std::string& name, Side group, Vector3 at, bool isMirrored) {
    auto part = NewPart<T>(_root, name, group, at);
    const std::string address = PictureOf(line, _number);
    const bool isScreen = address.empty();
    const Picture picture = isScreen ? Picture(StageMovie::WIDTH, StageMovie::HEIGHT) : LoadPicture(address);
    const float w = line.Number(6), h = line.Number(7);
    part->object()->scale = {w * 100 / float(picture.width()), h * 100 / float(picture.height()), 1};
    const float yaw = Number(line, "yaw", 0) * (isMirrored ? -1 : 1);
    part->object()->rotation = FromEuler({line.Option("flat").empty() ? 0.f : 90.f, yaw, 0});
    for (int i = 0; i < (isScreen ? 2 : 1); ++i) {
      auto sprite = isScreen ? Screen(part->object()) : part->object()->template Add<SpriteRenderer>();
      sprite->sprite = picture;
      sprite->pivot = {.5f, 0};
      sprite->sortingOrder = int(Number(line, "layer", 0));
      sprite->mirror = Number(line, "shines", 0);
      sprite->flipX = isMirrored && !isScreen;
      part->AddRenderer(sprite);
    }
  }
  static Ptr<SpriteRenderer> Screen(Template monitor) {
    auto screen = SceneObject::Create("Screen", monitor);
    screen->Add<VideoPlayer>();
    return screen->Add<StageScreenRenderer>();
  }
  void CutInMonitor(const WordLine& line, Vector3 at) {
    constexpr float PIXELS_PER_UNIT = 90, FAR_ABOVE = 500;
    const float w = line.Number(6), h = line.Number(7);
    auto root = SceneObject::Create(line[1], World::current->Templates());
    auto monitor = root->Add<BattleMonitor>();
    monitor->MonitorScreen = SceneObject::Create("Screen", root);
    int order = int(Number(line, "layer", 0));
    for (auto* layer : {&monitor->_bgRenderer, &monitor->_exRenderer}) {
      *layer = SceneObject::Create("Layer", monitor->MonitorScreen)->Add<SpriteRenderer>();
      (*layer)->pivot = {.5f, 0};
      (*layer)->sortingOrder = order++;
    }
    // Hides the film, in which she sings as well, behind the cut-in.
    monitor->_puppetCanvas = SceneObject::Create("CutInGround", monitor->MonitorScreen);
    monitor->_puppetCanvas->position.z = -.01f;
    auto ground = monitor->_puppetCanvas->Add<SpriteRenderer>();
    ground->sprite = LoadPicture(Format("stage/hall{0}", _number));
    ground->pivot = {.5f, 0};
    ground->sortingOrder = monitor->_bgRenderer->sortingOrder;
    monitor->_puppetCanvas->scale = {ground->pixelsPerUnit / float(ground->sprite.width()),
                                     ground->pixelsPerUnit / float(ground->sprite.height()), 1};
    monitor->_monitorVideoPlayer = root->Add<VideoPlayer>();
    monitor->_videoPath = line[8];
    root->Add<PartyFilm>();
    monitor->_useLayer = Layers::Number("MonitorCutIn");
    monitor->_cutInRenderTexture = Picture(int(w * PIXELS_PER_UNIT), int(h * PIXELS_PER_UNIT));
    monitor->_cutInRenderCamera = SceneObject::Create("CutInCamera", root)->Add<Camera>();
    monitor->_cutInRenderCamera->object()->position.y = FAR_ABOVE;
    monitor->_cutInRenderCamera->SetEnabled(false);
    auto& all = _root->Get<LiveStageManager>()->BgMonitors;
    all.push_back(
        {.MonitorID = int(all.size()), .Position = at, .Scale = {w, h, 1}, .MonitorTemplate = root});
  }
  template <class T>
  void Beam(const WordLine& line, const std::string& name, Side group, Vector3 at, int index,
            bool isMirrored) {
    auto part = NewPart<T>(_root, name, group, at);
    auto beam = part->object()->template Add<StageBeamRenderer>();
    const Vector3 aim = Point(line.Option("aim"));
    beam->aim = {isMirrored ? -aim.x : aim.x, aim.y};
    beam->width = line.Number(6);
    beam->length = line.Number(7);
    beam->isRising = !line.Option("rising").empty();
    beam->isLaser = line[0] == "laser";
    beam->strength = Number(line, "strength", .8f);
    beam->flare = Number(line, "flare", 2.4f);
    beam->rays = int(Number(line, "rays", 1));
    beam->open = Number(line, "open", 0);
    beam->index = isMirrored ? -index - 1 : index;
    beam->sortingOrder = 0;
    auto animator = part->object()->template Add<Animator>();
    animator->states = beam->isLaser ? "StageLaser" : "StageLight";
    animator->unscaled = true;
    part->AddRenderer(beam);
    part->AddAnimator(animator);
  }
  template <class T>
  void Effect(const WordLine& line, const std::string& name, Side group, Vector3 at) {
    auto part = NewPart<T>(_root, name, group, at);
    auto particles = part->object()->template Add<ParticleSystem>();
    particles->settings = Particles(line);
    particles->picture = LoadPicture(PictureOf(line, _number));
    particles->sortingOrder = 2;
    particles->unscaled = true;
    part->AddRenderer(particles);
  }
  void Stands(const WordLine& line, Vector3 at) {
    auto stands = SceneObject::Create("Stands", _fans->object())->Add<StageFanStands>();
    stands->object()->position = at;
    stands->box = Point(line.Option("box"));
    stands->number = int(Number(line, "number", 100));
    stands->sortingOrder = -5;
    _fans->_standList.push_back(stands);
  }
  const int _number;
  Template _root;
  Ptr<LiveFanManager> _fans;
};

static int NumberIn(const std::string& address) {  // of the file: ".../bg_battle_000001.prefab" gives 1
  return std::atoi(address.c_str() + address.rfind('_') + 1);
}
static Task<TemplateParts::Parts> PaintStage(std::string address) {
  std::vector<Task<Picture>> loads;
  EachWordLine(ReadFile(ProgramFolder() + StageBuilder::CONTENT), [&](const WordLine& line) {
    if (std::string name = StageBuilder::PictureOf(line, NumberIn(address)); !name.empty())
      loads.push_back(LoadPictureAsync(std::move(name)));
  });
  co_return std::make_shared<std::vector<Picture>>(co_await WhenAll(std::move(loads)));
}
REGISTER TemplateParts("Bg/battle/", PaintStage);

static Task<TemplateParts::Parts> DrawPuppet(std::string address) {
  co_return co_await Figures::LoadAsync(UnitPuppetLoader::AssetPath(NumberIn(address)));
}
REGISTER TemplateParts("UnitPuppet/", DrawPuppet);
REGISTER TemplateParts("UnitCutin/", DrawPuppet);

// Keeps an idol as long as her template is loaded: in the middle of a live nobody waits for her to be drawn.
struct DrawnFigure : Component {
  FigureRef figure;
};

void Sample::ProvideTemplates() {
  const std::string folder = ProgramFolder() + "Sample/Content";
  Figures::motions = folder + "/motions.txt";
  AnimatorTable::folder = folder;
  auto& build = AssetType<Template>::build;
  build = [other = build](const std::string& address, const std::string& layout) -> Template {
    const std::string name =
        address.substr(address.rfind('/') + 1, address.rfind('.') - address.rfind('/') - 1);
    if (address.starts_with("UnitPuppet/") || address.starts_with("UnitCutin/")) {
      auto root = SceneObject::Create(name, World::current->Templates());
      auto puppet = root->Add<PuppetController>();
      puppet->address = UnitPuppetLoader::AssetPath(NumberIn(address));
      if (address.starts_with("UnitCutin/")) {  // in the pose of her ex-skill
        root->Add<DrawnFigure>()->figure = Figures::Load(puppet->address);
        puppet->motion = "loop02";
        puppet->expression = "wink_L";
      }
      return root;
    }
    if (address.starts_with("Bg/battle/")) return StageBuilder(NumberIn(address)).Build(name);
    return other(address, layout);
  };
}

// "UnitCutin/unit_cutin_000101/exskill_cutin_000101.asset"
REGISTER MadeContent("UnitCutin/", [](std::string address) {
  if (!address.ends_with(".asset")) return std::string();
  constexpr std::string_view BEFORE_ID = "exskill_cutin_";
  if (!address.contains(BEFORE_ID)) return std::string();
  const int unitId = std::atoi(address.c_str() + address.rfind(BEFORE_ID) + BEFORE_ID.size());
  const bool isOnMonitor = address.ends_with("_monitor.asset");
  ExSkillOverlayCutInClip clip;
  clip.PuppetModel = Format("UnitCutin/unit_cutin_{0:D6}/exskill_puppet_{0:D6}.template", unitId);
  clip.UseTimeline._length = isOnMonitor ? 3 : 1.7;
  auto& track = clip.UseTimeline._tracks.emplace_back();
  track._trackCommanderClassName = isOnMonitor ? "Vantor.MonitorCutInTrack" : "Vantor.OverlayCutInTrack";
  auto& event = track._events.emplace_back();
  event.Method = "SetCameraOrthographicSize";
  event._eventParams.Serialize(4.5f);
  return ToJson(clip);
});
