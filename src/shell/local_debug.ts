import { GModule } from '../framework/g_module';

/** Holds the place of a model for developers among the local ones; it keeps nothing. */
export class LocalDebug extends GModule {}
