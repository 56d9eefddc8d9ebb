#pragma once
class GameServer {};
