import { GModule } from '../framework/g_module';
/** The tabs of the main view. The arena's is the next one. */
export enum eMainTabType {
  home = 0,
  worldMap = 1,
  pullCard = 2,
  cardPackage = 3,
}

/** The view-model that opens the main view. */
export abstract class MainScreen extends GModule {
  /** Comes back to the main view from a battle or another scene; without a tab, to the last one. */
  abstract enterMain(
    tab?: eMainTabType,
    onLoaded?: () => void,
    onComplete?: () => void,
    skipLoadingUI?: boolean,
  ): void;

  /** Turns to a page of the main view, if that is open. */
  abstract showTab(tab: eMainTabType): void;
}
