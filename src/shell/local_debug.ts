import { LocalModule } from '../framework/local_module';

/** An empty model for developers. */
export class LocalDebug extends LocalModule {}
