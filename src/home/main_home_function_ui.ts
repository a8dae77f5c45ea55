import { Component } from '../engine/component';
import type { Animation } from '../engine/components/animation';
import type { Button } from '../engine/components/button';
import type { Node } from '../engine/node';
import { LocalNian } from '../events/local_nian';
import { VMNian } from '../events/vm_nian';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalQuestNhours } from '../quests/local_quest_nhours';
import { LocalQuestNhours2 } from '../quests/local_quest_nhours2';
import { VMQuest } from '../quests/vm_quest';
import { VMSfyy } from '../quests/vm_sfyy';
import { VMCheckIn } from '../shop/vm_check_in';
import { VMStore } from '../shop/vm_store';
import { VMVIP } from '../shop/vm_vip';
import { RedDot } from '../ui/widgets/reddot';

/** The panel of feature buttons on the home page, and the arrow that opens it. */
export class MainHomeFunctionUI extends Component {
  anim!: Animation;
  root!: Node;
  /** The arrow. */
  button!: Button;
  closeNode!: Node;
  openNode!: Node;
  /** Comes and goes with the arrow. */
  additionNode!: Node;
  private _isOpen = false;
  private _isShown = false;

  get isOpen(): boolean {
    return this._isOpen;
  }

  override onLoad(): void {
    this.button.node.addComponent(RedDot).init(hasAnythingToDo, 'reddot');
    this.button.node.on('click', this.toggle, this);
    this.schedule(this.refresh, 1);
  }

  override onEnable(): void {
    this._isOpen = false;
    this.anim.play('function_arrow_standby_anim');
    this.refresh();
  }

  private toggle(): void {
    this._isOpen = !this._isOpen;
    this.anim.play(this._isOpen ? 'function_arrow_oepn_anim' : 'function_arrow_back_anim');
  }

  /** Once shown, the arrow stays. */
  private refresh(): void {
    if (this._isShown) return;
    this._isShown = hasAnyFeature();
    this.button.node.active = this._isShown;
    this.additionNode.active = this._isShown;
  }
}

function hasAnyFeature(): boolean {
  const { localModel } = sGGame;
  const vip = sGViewModel.getModule(VMVIP);
  return (
    vip.canShowButton() ||
    sGViewModel.getModule(VMCheckIn).canShowButton() ||
    vip.canShowFirstAdButton() ||
    vip.canShowDoubleCollectButton() ||
    sGViewModel.getModule(VMStore).canShowButton() ||
    sGViewModel.getModule(VMQuest).canShowQuestButton() ||
    localModel.getModule(LocalQuestNhours).isInActivePeriod() ||
    localModel.getModule(LocalQuestNhours2).isInActivePeriod() ||
    sGViewModel.getModule(VMSfyy).canShowButton() ||
    localModel.getModule(LocalNian).isSystemOpened()
  );
}

function hasAnythingToDo(): boolean {
  const vip = sGViewModel.getModule(VMVIP);
  const checkIn = sGViewModel.getModule(VMCheckIn);
  const store = sGViewModel.getModule(VMStore);
  const quests = sGViewModel.getModule(VMQuest);
  return (
    (vip.canShowButton() && vip.hasVIPReddot()) ||
    (checkIn.canShowButton() && checkIn.hasAnythingToDo()) ||
    (store.canShowButton() && store.checkAnyThingToDo() === 0) ||
    (quests.canShowQuestButton() && quests.hasAnyQuestCanCommit()) ||
    sGGame.localModel.getModule(LocalQuestNhours).hasReward() ||
    sGViewModel.getModule(VMSfyy).hasReddot() ||
    sGViewModel.getModule(VMNian).hasAnythingToDo()
  );
}
