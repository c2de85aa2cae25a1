#include "Screens/Unit/NewUnitSequence.h"

#include "Screens/Battle/Stage/CutIn/ExSkillCutInClip.h"
#include "Screens/Gacha/WaitString.h"
#include "Screens/Gacha/WipeImage.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/AssetCatalog/Loader/UnitOverlayCutInLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using namespace AppConstData::Unit;

COMPONENT(NewUnitSequence)
FIELDS_IN(NewUnitSequence, Component, _imgBg, _imgSRUnit, _effImgRarity, _effImgCamp, _effImgUnitName,
          _effTextDressName, _imagePuppetOrigin, _textSerif, _imageSign, _animatorPuppet, _animatorEffect,
          _rootEffect4, _rootPlates, _buttonNext)
REGISTER ScreenTemplate<NewUnitSequence>(ScreenName::NewUnitSequence);

namespace {
constexpr const char *UNIT_NAME_HIGH_PATH = "Icon/unit_name/name_ssr_{0:D3}.png",
                     *UNIT_NAME_NORMAL_PATH = "Icon/unit_name/name_sr_{0:D3}.png",
                     *BG_PATH = "Gacha/Bg/gacha_label_bg{0:D2}.png", *MAIN_ANIM_NAME_SSR = "CharaGacha05_SSR",
                     *MAIN_ANIM_NAME_SR = "CharaGacha05_SR";
constexpr float SOUND_DELAY = .3f, PUPPET_LAST_POSE = .975f, SECONDS_BEFORE_NEXT = 1.1667f,
                SKIPPING_SPEED = 100;

Task<> LoadInto(Ptr<Image> image, std::string address) {
  image->sprite = co_await LoadSprite(address, image->token());
  image->object()->SetActive(bool(image->sprite));
}
void StopAt(Animator& animator, float normalized) {
  animator.Play(animator.Current().hash, 0, normalized);
  animator.speed = 0;
}
const MstUnit* UnitOf(const SceneParameters& parameters) {
  return MasterData::Inst().MASTER_UNIT_LIST.Find(parameters.GetValue<int>("unitID"));
}
}  // namespace

Task<Ptr<NewUnitSequence>> NewUnitSequence::Open(Ptr<ScreenChanger> changer, NewUnit unit, Token token) {
  auto operation = changer->Add(ScreenName::NewUnitSequence, {{"unitID", unit.unit_id},
                                                              {"rank", unit.rank},
                                                              {"level", unit.level},
                                                              {"serif", unit.serif},
                                                              {"voice_path", unit.voice_path}});
  co_await operation->AwaitInstantiateFinished(token);
  co_return operation->SceneInstance()->object()->GetInChildren<NewUnitSequence>();
}
Task<> NewUnitSequence::UntilSeen(Ptr<NewUnitSequence> sequence, Token token) {
  co_await Until([sequence] { return !sequence || sequence->IsEnd(); }, token);
}
void NewUnitSequence::Construct(Ptr<ScreenInstance>, SceneParametersPtr parameters) {
  Play(parameters).Forget();
}
void NewUnitSequence::OnDestroy() {
  if (SoundManager::HasInstance()) SoundManager::Inst()->StopSE(SoundData::SE::Type::NONE);
}

bool NewUnitSequence::IsHighRank(const SceneParameters& parameters) {
  if (parameters.ContainsKey("is_preregister"))
    return parameters.GetValue<int>("override_rank") > int(Rank::RARE_PLUS);
  auto* unit = UnitOf(parameters);
  return unit && int(BaseRank_Grade.GetOrDefault(unit->grade)) > int(Rank::RARE_PLUS);
}
Task<> NewUnitSequence::Play(SceneParametersPtr parameters) {
  _unitID = parameters->GetValue<int>("unitID");
  auto group = object()->GetOrAdd<CanvasGroup>();
  group->alpha = 0;  // until all is there, the screen below stays
  const bool isHighRank = IsHighRank(*parameters);
  const bool hidesRank =
      parameters->ContainsKey("is_preregister") && !parameters->ContainsKey("override_rank");
  if (auto voice = parameters->GetValue<std::string>("voice_path"); isHighRank && !voice.empty())
    _voiceFile = "Sound/Voice/" + voice + ".ogg";
  if (auto* unit = UnitOf(*parameters)) {
    co_await SetUpEffectsUI(*unit, isHighRank, hidesRank ? 0 : parameters->GetValue<int>("rank"));
    co_await (isHighRank ? SetUpSSR() : OrWithout(SetUpSR()));
  }
  _isFinishLoaded = true;
  group->alpha = 1;
  if (auto onBegin = parameters->GetValue<std::function<void()>>("onBegin")) onBegin();
  Common::Inst()->RefreshCameraList();
  Common::Inst()->Fade->In(.1f).Forget();

  co_await (isHighRank ? PlaySSR(parameters->GetValue<std::string>("serif")) : PlaySR());
  co_await SetupFinalUIAndWait();
  if (!_voiceFile.empty()) {
    SoundManager::Inst()->StopVoice();
    SoundManager::Inst()->UnloadVoiceCache(_voiceFile);
  }
  if (auto onEnd = parameters->GetValue<std::function<void()>>("onEnd")) onEnd();
}

Task<> NewUnitSequence::SetUpEffectsUI(const MstUnit& unit, bool isHighRank, int rank) {
  _rootPlates->SetActive(true);
  _effImgCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(unit.camp_id);
  _effTextDressName->text = Format("【{0}】", unit.dress_name);
  std::vector<Task<>> loads;
  auto load = [&](Ptr<Image> image, std::string address) {
    loads.push_back(OrWithout(LoadInto(image, address)));
  };
  load(_imgBg, Format(BG_PATH, unit.camp_id));
  load(_effImgUnitName, Format(isHighRank ? UNIT_NAME_HIGH_PATH : UNIT_NAME_NORMAL_PATH, unit.character_id));
  if (rank > 0) load(_effImgRarity, Format(RankWordLoader::PATH_CENTER, rank));
  if (isHighRank) load(_imageSign->Image(), UnitSignLoader::GetAssetPath(unit.character_id));
  return WhenAll(std::move(loads));
}
Task<> NewUnitSequence::SetUpSR() {
  _imgSRUnit->sprite = co_await Common::Inst()->AssetLoader->UnitIllust.LoadIllustAsync(_unitID, token());
  _imgSRUnit->object()->SetActive(bool(_imgSRUnit->sprite));
}
Task<> NewUnitSequence::SetUpSSR() {
  if (!_voiceFile.empty()) co_await OrWithout(SoundManager::Inst()->PreloadVoice(_voiceFile)).With(token());
  co_await OrWithout(LoadPuppet());
}
Task<> NewUnitSequence::LoadPuppet() {
  if (auto clip = co_await UnitOverlayCutInLoader().LoadAssetAsync(_unitID, token()))
    _puppet =
        co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(clip->PuppetModel, token());
}

Task<> NewUnitSequence::PlaySR() {
  PlayMainEffect(MAIN_ANIM_NAME_SR, "se_gacha_result_kirakira_SR");
  co_await UntilReachedOrTapped(_animatorEffect, .5f);
  StopAt(*_animatorEffect, .99f);
}
Task<> NewUnitSequence::PlaySSR(std::string serif) {
  co_await Greet(std::move(serif));
  ShowPuppet();
  // The burst comes a good second before she has arrived.
  const float length = _animatorPuppet->Current().length;
  const bool isSkipped = co_await UntilReachedOrTapped(_animatorPuppet, (length - 1) / length - .05f);
  PlayMainEffect(MAIN_ANIM_NAME_SSR, "se_gacha_result_kirakira_SSR");
  _imageSign->Play().Forget();
  if (isSkipped) {
    _animatorEffect->speed = SKIPPING_SPEED;
    _imageSign->Skip();
  } else {
    co_await Until([this] { return _animatorPuppet->Current().normalized >= PUPPET_LAST_POSE; }, token());
  }
  StopAt(*_animatorPuppet, PUPPET_LAST_POSE);
  if (isSkipped)
    for (int frame = 0; frame < 2; ++frame) co_await NextFrame(token());
  else
    co_await Seconds(SECONDS_BEFORE_NEXT, Clock::UNSCALED, token());
}
// Her first words, before anybody sees her.
Task<> NewUnitSequence::Greet(std::string serif) {
  _rootEffect4->SetActive(true);
  if (!_voiceFile.empty()) SoundManager::Inst()->PlayVoice(_unitID, _voiceFile);
  DelayPlaySEAsync("se_gacha_serif_kirakira").Forget();
  Completion<> revealed(this);
  _textSerif->Play(std::move(serif), [revealed] { revealed.Set(); });
  co_await revealed;
  co_await NextFrame(token());  // the tap that completed the text skips nothing more
}
void NewUnitSequence::ShowPuppet() {
  _animatorPuppet->Play("APPEAR");
  if (!_puppet) return;
  _imagePuppetOrigin->object()->SetActive(true);
  _imagePuppetOrigin->SetScale(.88f);
  _imagePuppetOrigin->SetModelPositionOffset(0, -.3f, 0);
  _imagePuppetOrigin->Show(_puppet, 1, _unitID);
  for (auto& idol : _imagePuppetOrigin->Controllers) {
    idol->StartAutoEyeBlink();
    idol->SetExpression("happy", 0);
  }
}
void NewUnitSequence::PlayMainEffect(const char* animName, const char* seName) {
  _animatorEffect->object()->SetActive(true);
  _animatorEffect->Play(animName);
  DelayPlaySEAsync(seName).Forget();
}
Task<> NewUnitSequence::SetupFinalUIAndWait() {
  _buttonNext->object()->SetActive(true);
  Completion<> pressed(this);
  _buttonNext->OnlyOnClick(this, [pressed] { pressed.Set(); });
  co_await pressed;
  _isEnd = true;
}

Task<> NewUnitSequence::DelayPlaySEAsync(std::string seName) {
  co_await Seconds(SOUND_DELAY, token());
  SoundManager::Inst()->PlaySE(seName);
}
Task<bool> NewUnitSequence::UntilReachedOrTapped(Ptr<Animator> animator, float normalized) {
  while (animator->Current().normalized < normalized) {
    if (Input::Up()) co_return true;
    co_await NextFrame(token());
  }
  co_return false;
}
