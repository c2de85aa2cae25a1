// The report of one run of the assistant, and the form in which the server keeps it.
#pragma once
#include "Scripts/Common/GiftData.h"

class UserAssistantLog {
 public:
  struct Line {
    std::string title, detail;
    std::vector<GiftData> gifts;
    bool operator==(const Line&) const = default;
    std::vector<GiftData> ShownGifts() const;  // equal items as one
  };
  std::vector<Line> lines;

  std::string GetSerialized() const;
  static UserAssistantLog Read(const std::string& json);  // what cannot be read is an empty report
};
