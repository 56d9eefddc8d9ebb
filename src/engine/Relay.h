#pragma once
#include <QObject>
#include <functional>

// Connects an action to a signal that is known only by its name, such as a signal of a template's item.
class Relay : public QObject
{
    Q_OBJECT

public:
    // `signal` is written as in its declaration: "textChanged()". The connection ends when `context` or `sender` is deleted.
    static void Connect(QObject* sender, const char* signal, QObject* context, std::function<void()> action);
    static void Disconnect(QObject* sender, const char* signal);       // ends all connections that Connect has made to this signal

private slots:
    void Run();

private:
    explicit Relay(QObject* parent) : QObject(parent) {}
    int mSignal = -1;
    std::function<void()> mAction;
};
