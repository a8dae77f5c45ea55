import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { afterCover } from '../ui/after_cover';
import { fetchPictures } from '../ui/fetch_pictures';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { RedDot } from '../ui/widgets/reddot';
import type { TabPages } from '../ui/widgets/tab_pages';
import { LocalCardPackage } from './local_card_package';
import { VMCard } from './vm_card';

const pullPage = 1;

/** The page in which the player pulls cards. Another tab lists all cards. */
export class CardUI extends Component {
  /** Each button has the children "select" and "normal". */
  tabButtons: Button[] = [];
  pages!: TabPages;
  /** Opens the free pulls. */
  jsButton!: Button;

  override onLoad(): void {
    const badges = sGViewModel.getModule(VMCard);
    const hasNews = [() => badges.skillCardPackageHasReddot(), () => badges.pullHasReddot()];
    this.tabButtons.forEach((button, i) => {
      button.node.on(
        'click',
        () => {
          sGAudio.playEffect(sAudioConfig.config.switchTab);
          this.openTab(i);
        },
        this,
      );
      // The badge is on "normal", so it is hidden while the tab is open.
      const normal = button.node.getChildByName('normal');
      normal?.addComponent(RedDot).init(hasNews[i], 'red_dot');
    });
    this.jsButton.node.addComponent(RedDot).init(() => badges.freePullHasReddot(), 'Background/reddot');
    this.jsButton.node.on('click', () => openPop('prefabs/ui/card_js_root'), this);
  }

  override onEnable(): void {
    this.openTab(pullPage);
    // Loads the icons soon, so that pulled cards appear with their pictures.
    const cards = sGGame.localModel.getModule(LocalCardPackage).getPullableCards();
    afterCover(this, () => fetchPictures(cards.map((card) => card.icon)));
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  openTab(index: number): void {
    this.pages.show(index);
    this.tabButtons.forEach((button, i) => {
      sGNode.setActive(button.node, i === index, 'select');
      sGNode.setActive(button.node, i !== index, 'normal');
    });
  }

  onClickCardLibrary(): void {
    openPop('prefabs/ui/card_library');
  }
}

function openPop(path: string): void {
  sGAudio.playEffect(sAudioConfig.config.popUI);
  sGUI.openDialogUI(path);
}
