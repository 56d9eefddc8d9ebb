#pragma once
#include <QObject>
#include <functional>

// Calls an action at a signal that is only known by its name, as those of a template's items are.
class Relay : public QObject
{
    Q_OBJECT

public:
    // `signal` is written as in its declaration: "textChanged()". The action ends with the context or the sender.
    static void Connect(QObject* sender, const char* signal, QObject* context, std::function<void()> action);
    static void Disconnect(QObject* sender, const char* signal);       // all that Connect has made

private slots:
    void Run();

private:
    explicit Relay(QObject* parent) : QObject(parent) {}
    int mSignal = -1;
    std::function<void()> mAction;
};
