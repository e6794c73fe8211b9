#pragma once

// Hears which button of an alert was pressed, by the tag that the caller gave the alert and the button's index.
class AlertViewDelegate {
public:
    virtual ~AlertViewDelegate() = default;
    virtual void alertViewCallBack(int /*alertTag*/, int /*buttonIndex*/) {}
};
