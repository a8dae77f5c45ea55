import { GModule } from '../framework/g_module';
/** The first four tabs of the main view. The fifth one is the arena. */
export enum eMainTabType {
  home = 0,
  worldMap = 1,
  pullCard = 2,
  cardPackage = 3,
}

/** The view-model that opens the main view. */
export abstract class MainScreen extends GModule {
  /** Opens the main view from a battle or another scene. Without `tab`, shows the last page. */
  abstract enterMain(
    tab?: eMainTabType,
    onLoaded?: () => void,
    onComplete?: () => void,
    skipLoadingUI?: boolean,
  ): void;

  /** Shows a page of the main view if the main view is open. */
  abstract showTab(tab: eMainTabType): void;
}
