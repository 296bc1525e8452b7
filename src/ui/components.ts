/** Makes the components of this layer known to page layouts. Imported once, at start-up. */
import './components/AutoCloseComp';
import './widgets/ItemIcon';
import './widgets/TwoWayButton';
