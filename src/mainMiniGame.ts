// The entry script of mini-game builds.
import '#engine/withoutEval';
import './main';
