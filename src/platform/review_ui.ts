/*
 * Handles the three answers to the request for a rating. `LocalReview` is told as soon as the
 * dialog is shown, whichever button follows, and all three buttons end by destroying the dialog.
 */
import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { LocalReview } from './local_review';
import { sThirdPlatformUtil } from './third_platform_util';
import { VMReview } from './vm_review';

/** Asks the player to rate the game. */
export class ReviewUI extends Component {
  override onEnable(): void {
    sGGame.localModel.getModule(LocalReview).review();
  }

  onClickRateButton(): void {
    sGGame.localModel.getModule(LocalReview).rate();
    sThirdPlatformUtil.rate();
    sGNode.destoryNode(this.node);
  }

  onClickFeedbackButton(): void {
    // Giving feedback is recorded with the same call as rating, so `LocalReview` gets no sign of
    // which of the two was chosen.
    sGGame.localModel.getModule(LocalReview).rate();
    sGViewModel.getModule(VMReview).openReviewFeedbackUI();
    sGNode.destoryNode(this.node);
  }

  onClickCloseButton(): void {
    sGNode.destoryNode(this.node);
  }
}
