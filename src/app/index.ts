import { registerApp } from '@/platform/appRegistry';
import { splash } from '@/platform/splash';
import { App } from './App';

splash.keep();
registerApp('Ardenza', App);
