/*
 * Gives the translated name of a floor, with its number filled in.
 */
import { i18n } from '../../ui/i18n';

export const floorName = (floor: number): string => i18n.t('pata.name', { value: floor });
