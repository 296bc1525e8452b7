import * as ui from '#ui/pages';
import { CloudBgViewMediator } from './CloudBgViewMediator';

/** Clouds that drift to and fro. */
export class CloudBgView extends ui.game.main.Turntable4UI {
  static readonly mediator = CloudBgViewMediator;
}
