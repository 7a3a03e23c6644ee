/** What an invoice is, by `receipt_type`. */
export const KINDS = ['个人普通发票', '企业增值税普通发票', '企业增值税专用发票']
export const ORDINARY = 1
export const SPECIAL = 2
