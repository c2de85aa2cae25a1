// A page from which every standard dialog opens, over the real hub and the sample server.
#pragma once

void ShowDialogs();
