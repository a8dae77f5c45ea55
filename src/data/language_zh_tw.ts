/**
 * Maps text keys to traditional Chinese, here just the cashier desk.
 */
export const texts: Record<string, string> = { 'building.cashierDesk': '收銀台' };
