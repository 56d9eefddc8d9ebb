import QtQuick
import Brainwisp

ProfileCardLayout {
    id: page
}
