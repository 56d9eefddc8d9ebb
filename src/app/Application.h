#pragma once
#include <QSize>

// The program around the scenes. It begins with the first one, tells everybody when it goes to the background and when it
// comes back, and ends in order: nothing is left that could speak to what has gone.
namespace Application {
void Start(QSize pixels);
void End();
void DestroyManagers(bool isQuitting);
}
