/**
 * Maps text keys to English words, here just the cashier desk.
 */
export const texts: Record<string, string> = { 'building.cashierDesk': 'Cashier desk' };
