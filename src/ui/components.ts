/** Registers this layer's components for page layouts. Every page class imports this file. */
import './components/AutoCloseComp';
import './components/DelayRenderLabel';
import './components/FloattingLabel';
import './components/GambleAuthLabal';
import './components/GenderImage';
import './components/GiftProgressBox';
import './components/guideNodes';
import './components/HeadMoveProgressBox';
import './components/NameLabel';
import './components/PlayEntryBox';
import './components/PlayerHeadBox';
import './components/RollScreenLabel';
import './widgets/ItemIcon';
import './widgets/TwoWayButton';
