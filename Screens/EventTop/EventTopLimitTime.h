// A line that keeps telling how long a period still runs; on its last day in another colour.
#pragma once

class EventTopLimitTime : public Engine::Component {
 public:
  HAS_FIELDS
  static inline const Engine::DateTime DEFAULT_TIME{2020, 1, 1};  // stands for a period without end
  static constexpr const char* CLOSE_TIME_TEXT = "イベント期限残り";

  Engine::DateTime CloseTime = DEFAULT_TIME;
  std::string CloseTimeText = CLOSE_TIME_TEXT;

 protected:
  void OnUpdate() override;

 private:
  Engine::Ptr<Engine::Label> _textLimitTimeCount;
  Engine::Color _limitTimeColor{255, 252, 96}, _limitTimeColorDefault{255, 255, 255};
  std::optional<int64_t> _shownSeconds;
};
