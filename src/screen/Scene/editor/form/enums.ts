/** What an action's delay counts from. The editor creates only the first. */
export const DelayTypeEnum = { BeginFirstStart: 1, BeginLastStart: 2, BeginLastEnd: 3 } as const;

export const ResultTypeEnum = { Device: 1, Scene: 2, StructCategory: 3, Skill: 4, NoticeMsg: 5, PhoneMsg: 6 } as const;

export const ConditionType = { Device: 1, Scene: 2, Skill: 4, Weather: 5 } as const;

/** The list for which a picker was opened. */
export const FromType = { Trigger: 1, Condition: 2, Action: 3 } as const;

/** The `valType` of a time entry. */
export const TimeType = { Schedule: 0, Period: 1 } as const;

export const RepeatType = { Daily: 1, Weekly: 2, Monthly: 3, Annually: 4, Dates: 5, Ranges: 6 } as const;

/** The `conditionKey` or `resultKey` of an item about a scene variable. */
export const VARIABLE_KEY = 'var';
