import { type GuideStepRow, sGuideMode, sGuideStepxConfig } from '../data/guide_stepx_config';
import { sGuidexConfig } from '../data/guidex_config';

export { sGuideMode };

/** Return value of `guideStepUpdate` while the step isn't over. 0 ends the guide, other values are the next step. */
export const stepGoesOn = -1;

/** The callbacks of the guides, by their names in the tables. */
export type GuideCallbacks = Record<string, ((...args: any[]) => any) | undefined>;

export interface GuideStepEntry
  extends Pick<GuideStepRow, 'text' | 'displayNode' | 'clickNode' | 'finish' | 'inBattle'> {
  id: number;
  guideMode: sGuideMode;
  showNodeIndexArray: number[];
  clickNextStepID: number;
  /** True if the frame appears without an animation. */
  dontPlayClipAnim: boolean;
  /** True if the player can't drag the battlefield. */
  lockScrollView: boolean;
  onGuideStepEnable?: () => void;
  onGuideStepDisable?: () => void;
  guideStepUpdate?: () => number;
}

export interface GuideEntry {
  id: number;
  comment: string;
  steps: Map<number, GuideStepEntry>;
  guideCheckOpen?: () => boolean;
  /** Returns the first step for the top view. 0 or less if the guide can't start there. */
  guideGetInitStep?: (topName: string) => number;
  onGuideDisable?: (skipped?: boolean) => void;
}

/** The guides of the tables with their callbacks. */
export class GuideConfig {
  readonly guides = new Map<number, GuideEntry>();
  callbacks: GuideCallbacks = {};

  init(): void {
    this.guides.clear();
    const { callbacks } = this;
    for (const row of Object.values(sGuidexConfig.config)) {
      const steps = sGuideStepxConfig.getEntry(row.id).map((step) => this.makeStep(step));
      this.guides.set(row.id, {
        id: row.id,
        comment: row.comment,
        steps: new Map(steps.map((step) => [step.id, step])),
        guideCheckOpen: callbacks[row.guideCheckOpen],
        guideGetInitStep: callbacks[row.guideGetInitStep],
        onGuideDisable: callbacks[row.onGuideDisable],
      });
    }
  }

  getGuide(id: number): GuideEntry | undefined {
    return this.guides.get(id);
  }

  private makeStep(row: GuideStepRow): GuideStepEntry {
    const { callbacks } = this;
    const { text, displayNode, clickNode, finish, inBattle } = row;
    const guideMode = sGuideMode[row.guideMode];
    const isTouched = [sGuideMode.clickClipNodeNext, sGuideMode.clickLockScreenNext].includes(guideMode);
    return {
      ...{ id: row.stepID, text, guideMode, displayNode, clickNode, finish, inBattle },
      showNodeIndexArray: row.showNodeIndexArray ?? [],
      clickNextStepID: row.clickNextStepID ?? 0,
      dontPlayClipAnim: !isTouched || clickNode !== displayNode,
      lockScrollView: isTouched,
      onGuideStepEnable: callbacks[row.onGuideStepEnable],
      onGuideStepDisable: callbacks[row.onGuideStepDisable],
      guideStepUpdate: callbacks[row.guideStepUpdate],
    };
  }
}

export const sGuideConfig = new GuideConfig();
