/*
 * Fills a label with one line per card quality and its chance in percent. The chances are computed
 * once, when the dialog loads, from the pull weights of the cards in the current draw pool.
 */
import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Label } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { getDrawPool } from './card_draws';
import { LocalCardPackage } from './local_card_package';

/** The dialog that explains pulls and shows the odds of each quality. */
export class CardTipsUI extends Component {
  labelTips!: Label;

  override onLoad(): void {
    const odds = getOdds().map(
      ([quality, percent]) => `    ${i18n.t(`card.qualityName${quality}`)}: ${percent}%`,
    );
    this.labelTips.text = i18n.t('card.pullCardTipContent', { value: odds.join('\n') });
  }

  onClickCardLibrary(): void {
    // Closes this dialog first, so that the library replaces it.
    sGNode.destoryNode(this.node);
    sGAudio.playEffect(sAudioConfig.config.popUI);
    sGUI.openDialogUI('prefabs/ui/card_library');
  }
}

/** Whole percentages. The best quality gets the remainder, so that the sum is 100. */
function getOdds(): [quality: number, percent: number][] {
  const weights = new Map<number, number>();
  let total = 0;
  for (const { entry } of getDrawPool(sGGame.localModel.getModule(LocalCardPackage).getCardArray(), 0)) {
    weights.set(entry.quality, (weights.get(entry.quality) ?? 0) + entry.pullWeight);
    total += entry.pullWeight;
  }
  // Qualities are sorted upwards, so the best one is last. Those that round down to 0% are left
  // out.
  const odds = [...weights]
    .sort(([a], [b]) => a - b)
    .map(([quality, weight]): [number, number] => [quality, Math.floor((weight * 100) / total)])
    .filter(([, percent]) => percent > 0);
  const best = odds.at(-1);
  // Rounding down loses some percent: three equal weights give 33 each, and the last becomes 34.
  // The pair is changed in place, so `odds` sees it. With an empty pool there is no last pair and
  // the list stays empty.
  if (best) best[1] += 100 - odds.reduce((sum, [, percent]) => sum + percent, 0);
  return odds;
}
