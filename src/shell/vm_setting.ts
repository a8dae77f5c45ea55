import { GModule } from '../framework/g_module';

/** The settings dialog works with the services themselves; this is its place among the view-models. */
export class VMSetting extends GModule {}
