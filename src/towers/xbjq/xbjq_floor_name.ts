/*
 * Puts the floor's number into the translated floor name.
 */
import { i18n } from '../../ui/i18n';

export const xbjqFloorName = (floor: number): string => i18n.t('xbjq.name', { value: floor });
