/** The `sys_labels` of conferences and of trade fairs; goods with one of them are tickets. */
export const CONFERENCE = '16'
export const TRADE_FAIR = '17'

/** What `czs_type` says of those who take part. */
export const COMPANIES = 1
export const VISITORS = 2
