/** What a native header leaves free beside its buttons, in points. The one that stands in for it leaves nothing. */
export const missingHeaderMargin = 16;
