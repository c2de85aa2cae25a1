#include "Screens/Mission/MissionPointGauge.h"

#include "Screens/Global/SparkFlight.h"
#include "Screens/Mission/MissionBoard.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Reward/RewardBox.h"

using namespace Engine;
using Box = MissionPointTrack::Box;

COMPONENT(MissionPointGauge)
FIELDS_IN(MissionPointGauge, Component, _textPoint, _imageGauge, _imagePointIcon, _boxes)

static constexpr float FILL_PER_SECOND = .5f;

void MissionPointGauge::Show(const MissionBoard& board, MissionConst::MissionType page, bool withAnimation,
                             std::function<void()> onClaim) {
  const int point = board.Track(page).point;
  _textPoint->text = std::to_string(point);
  _targetMissionPointFill = std::min(float(point) / MissionPointTrack::FULL, 1.f);
  if (!withAnimation || _targetMissionPointFill < _imageGauge->fillAmount)
    _imageGauge->fillAmount = _targetMissionPointFill;
  ImageAttach::Load(_imagePointIcon, ImageAttach::Hide::NONE, *MissionConst::POINT_PATH_DICT.Find(page));
  ShowBoxes(board, page, onClaim);
}
void MissionPointGauge::ShowBoxes(const MissionBoard& board, MissionConst::MissionType page,
                                  const std::function<void()>& onClaim) {
  const auto track = board.Track(page);
  const int lastReceivable = track.LastBox({Box::RECEIVABLE}),
            lastReached = track.LastBox({Box::RECEIVABLE, Box::RECEIVED});
  for (int i = 0; i < int(_boxes.size()); ++i) {
    auto& box = *_boxes[size_t(i)];
    box.ResetUI();
    box.TextPoint()->text = std::to_string(MissionPointTrack::Threshold(i));
    box.ObjGray()->SetActive(track.StateOf(i) == Box::RECEIVED);
    if (track.StateOf(i) == Box::RECEIVABLE) {
      box.SetOnClickAction(onClaim);
      box.PlayAnime(RewardBox::BoxAnimation::Move);
    }
    auto gifts = board.BoxGifts(page, i);
    if (i <= lastReceivable || gifts.empty()) continue;
    box.SetRewardList(std::move(gifts), IconSize::MARK);
    box.SetAcquirableRewardWindowOpenAction();
    if (i == lastReached + 1) box.SetGiftIconBalloonWithFadeOut();
  }
}
void MissionPointGauge::OnUpdate() {
  if (_imageGauge->fillAmount < _targetMissionPointFill)
    _imageGauge->fillAmount =
        std::min(_imageGauge->fillAmount + FILL_PER_SECOND * World::current->delta, _targetMissionPointFill);
}

void MissionPointGauge::MakeBrightEffect(Vector2 start, int points) {
  constexpr int MOST_SPARKS = 30, SORTING_ORDER = 2001;
  const int layer = object()->GetInParents<Canvas>()->sortingLayer;
  const Vector2 goal = _textPoint->element()->worldPosition();
  for (int i = 0; i < std::min(points, MOST_SPARKS); ++i)
    SparkFlight{start, goal, layer, SORTING_ORDER, i}.Start(token());
}
