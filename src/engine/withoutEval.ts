// PixiJS generates some of its code at run time. This replaces that code, for hosts that forbid `eval` and `Function`.
import './host/globals';
import 'pixi.js/unsafe-eval';
