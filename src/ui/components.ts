/** Makes the components of this layer known to page layouts. Every page class comes with them. */
import './components/AutoCloseComp';
import './widgets/ItemIcon';
import './widgets/TwoWayButton';
