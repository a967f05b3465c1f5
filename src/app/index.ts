import { registerApp } from '@/platform/appRegistry';
import { splash } from '@/platform/splash';
import { App } from './App';
import { prepareApp } from './prepareApp';

splash.keep();
prepareApp();
registerApp('Ardenza', App);
