import { LocalModule } from '../framework/local_module';

/** Holds the place of a model for developers among the local ones; it keeps nothing. */
export class LocalDebug extends LocalModule {}
